namespace Linxi.Server;

static class Schema
{
    /// <summary>The tables. Players are stored as the SHA-256 of their ID, times as milliseconds since 1970.</summary>
    public const string Sql = """
        CREATE TABLE IF NOT EXISTS players (player BLOB PRIMARY KEY, name TEXT) WITHOUT ROWID;

        -- When players last changed something here, to the day, and whether they have ever paid.
        CREATE TABLE IF NOT EXISTS visits (player BLOB PRIMARY KEY, last INTEGER, paid INTEGER DEFAULT 0) WITHOUT ROWID;

        -- The hash of a claim with its request, and the reply that it got.
        CREATE TABLE IF NOT EXISTS receipts (claim BLOB PRIMARY KEY, reply TEXT, time INTEGER) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS daily_rewards (player BLOB PRIMARY KEY, count INTEGER, last INTEGER) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS month_cards
            (player BLOB PRIMARY KEY, bought INTEGER, total INTEGER, taken INTEGER) WITHOUT ROWID;

        -- One player in one run of an activity. Bit i of milestones is set once milestone i has been claimed.
        CREATE TABLE IF NOT EXISTS progress
            (run TEXT, player BLOB, tries INTEGER, last INTEGER, open INTEGER, total INTEGER DEFAULT 0,
             milestones INTEGER DEFAULT 0, rewarded INTEGER DEFAULT 0, PRIMARY KEY (run, player)) WITHOUT ROWID;

        -- The best score on a board: that of a run, or that of an area for all its runs.
        CREATE TABLE IF NOT EXISTS scores
            (board TEXT, player BLOB, best INTEGER, reached INTEGER, PRIMARY KEY (board, player)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS ranking ON scores (board, best DESC, reached);

        -- The code is a hash too: whoever reads this table can restore nothing.
        CREATE TABLE IF NOT EXISTS backups (player BLOB PRIMARY KEY, code BLOB UNIQUE, profile TEXT);

        CREATE TABLE IF NOT EXISTS verifications (ticket TEXT PRIMARY KEY, due INTEGER) WITHOUT ROWID;

        CREATE TABLE IF NOT EXISTS log (line INTEGER PRIMARY KEY, time INTEGER, kind TEXT, text TEXT);

        -- Nobody knows who of the players before there were visits has paid.
        INSERT OR IGNORE INTO visits (player, last, paid) SELECT player, 0, 1 FROM backups;
        """;

    /// <summary>For databases from before receipts had a time.</summary>
    public const string AddReceiptTimes = """
        ALTER TABLE receipts ADD COLUMN time INTEGER;
        UPDATE receipts SET time = unixepoch() * 1000;
        """;
}
