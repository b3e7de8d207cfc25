-- A game whose save is damaged goes back to its last start, and says which session it remembers as its last. So the logins are numbered too.
CREATE TABLE session (
    account INTEGER NOT NULL REFERENCES account,
    number  INTEGER NOT NULL,
    id      TEXT NOT NULL,              -- as the game was told it; '0' = before the first
    PRIMARY KEY (account, number)
) WITHOUT ROWID;
INSERT INTO session SELECT id, events, '0' FROM account, count;

-- A prize is as old as the score, so that it follows the player who has moved since.
ALTER TABLE score ADD COLUMN number INTEGER NOT NULL DEFAULT 1;

PRAGMA user_version = 2;
