-- The first form of the database. Histories.sql goes on from here.

CREATE TABLE IF NOT EXISTS account (
    id      INTEGER PRIMARY KEY,
    secret  BLOB NOT NULL UNIQUE        -- SHA-256 of the device id
);

CREATE TABLE IF NOT EXISTS save (
    account INTEGER PRIMARY KEY REFERENCES account,
    code    BLOB NOT NULL UNIQUE,       -- SHA-256 of the code that fetches it
    content TEXT NOT NULL
);

-- What a player can have only once: the welcome, a gift code, a day's prize.
CREATE TABLE IF NOT EXISTS given (
    account  INTEGER NOT NULL REFERENCES account,
    occasion TEXT NOT NULL,
    PRIMARY KEY (account, occasion)
) WITHOUT ROWID;

CREATE TABLE IF NOT EXISTS mail (
    id      INTEGER PRIMARY KEY AUTOINCREMENT,
    account INTEGER NOT NULL REFERENCES account,
    letter  INTEGER NOT NULL,
    time    INTEGER NOT NULL,
    status  INTEGER NOT NULL DEFAULT 0, -- 1 read, 2 attachment taken
    items   TEXT NOT NULL               -- JSON
);
CREATE INDEX IF NOT EXISTS mail_of_account ON mail (account);

CREATE TABLE IF NOT EXISTS lot (
    id         INTEGER PRIMARY KEY AUTOINCREMENT,
    bidder     INTEGER NOT NULL DEFAULT 0,
    price      INTEGER NOT NULL DEFAULT 0,
    closed     INTEGER NOT NULL DEFAULT 0,
    biddingmin INTEGER NOT NULL,
    biddingmax INTEGER NOT NULL,
    item       INTEGER NOT NULL,
    count      INTEGER NOT NULL,
    ends       INTEGER NOT NULL
);

-- The offers that were answered. They outlive their lots, for a game may repeat one after any absence.
CREATE TABLE IF NOT EXISTS offer (
    account INTEGER NOT NULL REFERENCES account,
    lot     INTEGER NOT NULL,
    price   INTEGER NOT NULL,
    result  INTEGER NOT NULL,
    PRIMARY KEY (account, lot, price)
) WITHOUT ROWID;

-- A race follows from its number and from what the players did in it.
CREATE TABLE IF NOT EXISTS deed (
    id      INTEGER PRIMARY KEY,
    race    INTEGER NOT NULL,
    second  INTEGER NOT NULL,
    account INTEGER NOT NULL REFERENCES account,
    kind    INTEGER NOT NULL,
    boat    INTEGER NOT NULL,
    amount  INTEGER NOT NULL
);

-- Each player's last few battles against pirates.
CREATE TABLE IF NOT EXISTS battle (
    id      INTEGER PRIMARY KEY,
    account INTEGER NOT NULL REFERENCES account,
    damage  REAL NOT NULL
);
CREATE INDEX IF NOT EXISTS battle_of_account ON battle (account);

CREATE TABLE IF NOT EXISTS score (
    id      INTEGER PRIMARY KEY,        -- of equal scores, the earlier is ahead
    contest INTEGER NOT NULL,
    account INTEGER NOT NULL REFERENCES account,
    time    INTEGER NOT NULL,
    entry   TEXT NOT NULL,              -- JSON
    UNIQUE (contest, account)
);
