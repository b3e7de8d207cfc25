PRAGMA journal_mode = WAL;
PRAGMA synchronous = NORMAL;
BEGIN IMMEDIATE;

CREATE TABLE IF NOT EXISTS account (
    id      INTEGER PRIMARY KEY,
    secret  BLOB NOT NULL UNIQUE        -- SHA-256 of the device id
);

CREATE TABLE IF NOT EXISTS save (
    account INTEGER PRIMARY KEY REFERENCES account,
    code    BLOB NOT NULL UNIQUE,       -- SHA-256 of the code that fetches it
    content TEXT NOT NULL
);

COMMIT;
