namespace Server.Storage;

/// <summary>The tables of the store, as the steps by which they came to be. A file's version tells how many it has.</summary>
static class Schema
{
    /// <summary>Players' files hold what a step once made: none is ever changed, a new one follows at the end.</summary>
    public static readonly string[] Steps =
    [
        """
        CREATE TABLE player (
            id INTEGER PRIMARY KEY,
            display_id TEXT NOT NULL UNIQUE,
            uuid TEXT NOT NULL UNIQUE,
            nonce TEXT UNIQUE,
            token BLOB UNIQUE,
            name TEXT NOT NULL DEFAULT '',
            last_login TEXT,
            is_computer INTEGER NOT NULL DEFAULT 0,
            created TEXT NOT NULL,
            fan_club_id TEXT UNIQUE,
            password_salt BLOB,
            password_hash BLOB,
            password_issued TEXT,
            document BLOB NOT NULL);
        CREATE TABLE reply (
            player INTEGER NOT NULL,
            path TEXT NOT NULL,
            token TEXT NOT NULL,
            expires TEXT NOT NULL,
            content BLOB NOT NULL,
            PRIMARY KEY (player, path, token)) WITHOUT ROWID;
        CREATE INDEX reply_expires ON reply (expires);
        CREATE TABLE letter (id INTEGER PRIMARY KEY, player INTEGER NOT NULL, kind INTEGER NOT NULL, content BLOB NOT NULL);
        CREATE INDEX letter_player ON letter (player);
        CREATE TABLE friend (
            player INTEGER NOT NULL,
            other INTEGER NOT NULL,
            status INTEGER NOT NULL,
            is_new INTEGER NOT NULL DEFAULT 1,
            since TEXT NOT NULL,
            heart_sent TEXT,
            PRIMARY KEY (player, other)) WITHOUT ROWID;
        CREATE TABLE score (
            kind INTEGER NOT NULL,
            event_id INTEGER NOT NULL,
            stage_id INTEGER NOT NULL,
            player INTEGER NOT NULL,
            score INTEGER NOT NULL,
            PRIMARY KEY (kind, event_id, stage_id, player)) WITHOUT ROWID;
        CREATE TABLE receipt (
            transaction_id TEXT PRIMARY KEY,
            player INTEGER NOT NULL,
            product_id TEXT NOT NULL,
            at TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE attempt (subject TEXT PRIMARY KEY, count INTEGER NOT NULL, until TEXT NOT NULL) WITHOUT ROWID;
        """,
        """
        CREATE INDEX player_computer ON player (id) WHERE is_computer = 1;
        ALTER TABLE friend ADD COLUMN answers_at TEXT;
        """,
        "CREATE INDEX attempt_until ON attempt (until);",
        """
        CREATE TABLE last_reply (
            player INTEGER NOT NULL,
            number INTEGER NOT NULL,
            path TEXT NOT NULL,
            token TEXT NOT NULL,
            content BLOB NOT NULL,
            PRIMARY KEY (player, number)) WITHOUT ROWID;
        CREATE INDEX player_known ON player (id) WHERE is_computer = 0 AND name <> '';
        """,
        """
        ALTER TABLE letter ADD COLUMN expires TEXT;
        CREATE INDEX letter_expires ON letter (expires);
        CREATE INDEX receipt_player ON receipt (player, at);
        """,
    ];
}
