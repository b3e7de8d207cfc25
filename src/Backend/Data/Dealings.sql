-- What an account has paid for or taken, by its number.
CREATE INDEX offer_by_number ON offer (account, number);
CREATE INDEX taken_by_number ON taken (account, number);
CREATE VIEW dealing AS SELECT account, number FROM offer UNION ALL SELECT account, number FROM taken;

-- Two games that took turns have left a stretch for each login, in every past. Those with no dealing between them become one:
-- the last of them, from where the first began.
CREATE TABLE joined AS
SELECT game, account, (SELECT MIN(first) FROM past WHERE game = final.game AND account = final.account AND first >= before) AS first, last, seen
FROM (SELECT *, LAG(seen, 1, 0) OVER (PARTITION BY game, account ORDER BY first) AS before FROM past
      WHERE NOT EXISTS (SELECT 1 FROM past AS next WHERE next.game = past.game AND next.account = past.account AND next.first = past.seen)
         OR EXISTS (SELECT 1 FROM dealing WHERE dealing.account = past.account AND number > last AND number <= seen)) AS final;

-- Made anew: to delete millions of rows takes as much room on the disk again.
DROP TABLE past;
CREATE TABLE past (
    game    INTEGER NOT NULL,
    account INTEGER NOT NULL REFERENCES account,
    first   INTEGER NOT NULL,
    last    INTEGER NOT NULL,
    seen    INTEGER NOT NULL,
    PRIMARY KEY (game, account, first)
) WITHOUT ROWID;
CREATE INDEX past_of_account ON past (account);
INSERT INTO past SELECT * FROM joined;
DROP TABLE joined;

PRAGMA user_version = 4;
