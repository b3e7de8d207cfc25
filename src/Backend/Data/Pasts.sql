-- Whoever went back may come back again. So each session tells whose past it belongs to: the account's own, or one that it has left.
ALTER TABLE session ADD COLUMN past INTEGER NOT NULL DEFAULT 0;
UPDATE session SET past = account;

-- To what was left before, there is no way.
DELETE FROM session WHERE number <= (SELECT MAX(first) FROM past WHERE game = session.account);

PRAGMA user_version = 3;
