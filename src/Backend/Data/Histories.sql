-- A restored copy takes a game back in time. So what an account pays for, gets and takes is numbered,
-- and the past of each game tells which of it the game remembers.

CREATE TABLE count (events INTEGER NOT NULL);
INSERT INTO count SELECT COUNT(*) + 1 FROM offer;

CREATE TABLE past (
    game    INTEGER NOT NULL,           -- an account's; negative: of the copy that it uploaded, or of one that is being restored
    account INTEGER NOT NULL REFERENCES account,
    first   INTEGER NOT NULL,           -- the stretch begins after this event
    last    INTEGER NOT NULL,           -- what the account did up to here, the game remembers
    seen    INTEGER NOT NULL,           -- and what it was given up to here is the game's too
    PRIMARY KEY (game, account, first)
) WITHOUT ROWID;
CREATE INDEX past_of_account ON past (account);
INSERT INTO past SELECT id, id, 0, 9223372036854775807, 9223372036854775807 FROM account;
INSERT INTO past SELECT -account, account, 0, events, 9223372036854775807 FROM save, count;

-- Who was told an older code may go on using it.
ALTER TABLE save ADD COLUMN former BLOB;
UPDATE save SET former = code;
CREATE INDEX save_of_former ON save (former);

-- The offers that were answered. They outlive their lots, for a game may repeat one after any absence.
CREATE TABLE answered (
    number  INTEGER PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES account,
    lot     INTEGER NOT NULL,
    price   INTEGER NOT NULL,
    result  INTEGER NOT NULL
);
INSERT INTO answered SELECT ROW_NUMBER() OVER (), account, lot, price, result FROM offer;
DROP TABLE offer;
ALTER TABLE answered RENAME TO offer;
CREATE INDEX offer_of_account ON offer (account, lot, price);

-- The highest.
ALTER TABLE lot ADD COLUMN offer INTEGER NOT NULL DEFAULT 1;

-- A mail is numbered like the offer that has paid for it, or else as a gift.
ALTER TABLE mail ADD COLUMN number INTEGER NOT NULL DEFAULT 1;
ALTER TABLE mail ADD COLUMN paid INTEGER NOT NULL DEFAULT 0;
UPDATE mail SET paid = 1 WHERE letter IN (1005, 1007);

CREATE TABLE taken (
    mail    INTEGER NOT NULL REFERENCES mail ON DELETE CASCADE,
    account INTEGER NOT NULL REFERENCES account,
    number  INTEGER NOT NULL,
    status  INTEGER NOT NULL,           -- 2 attachment taken, 3 deleted
    PRIMARY KEY (mail, account, number)
) WITHOUT ROWID;
INSERT INTO taken SELECT id, account, 1, status FROM mail WHERE status = 2;
UPDATE mail SET status = 1 WHERE status = 2;

-- What lies in each game's mailbox. An attachment is taken when the game remembers it, or when another that still has it took it,
-- unless that was the one which this game was copied from, and before it was restored.
CREATE VIEW mailbox AS
SELECT past.game, mail.id, mail.letter, mail.time, mail.items, MAX(mail.status, IFNULL((
    SELECT MAX(taken.status) FROM taken
    WHERE taken.mail = mail.id AND (
        EXISTS (SELECT 1 FROM past own
                WHERE own.game = past.game AND own.account = taken.account AND taken.number > own.first AND taken.number <= own.last)
        OR EXISTS (SELECT 1 FROM past other
                   WHERE other.game = taken.account AND other.account = taken.account AND taken.number > other.first AND taken.number <= other.last)
        AND NOT EXISTS (SELECT 1 FROM past own
                        WHERE own.game = past.game AND own.account = taken.account AND taken.number > own.last AND taken.number <= own.seen))
    ), 0)) AS status
FROM past JOIN mail ON mail.account = past.account
    AND mail.number > past.first AND mail.number <= CASE WHEN mail.paid THEN past.last ELSE past.seen END;

PRAGMA user_version = 1;
