/*
 * Finds tokens by purpose instead of by key: GetEndContentsTokenMaster throws if no row has that
 * type, while an event without a token yields false and null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Data;

public sealed partial class TokenMasterTable
{
    /// <summary>The token that is earned outside events.</summary>
    public TokenMaster GetEndContentsTokenMaster() => Rows.First(row => row.Type == (int)TokenType.EndContent);

    public bool TryFindByEventId(int key, [NotNullWhen(true)] out TokenMaster? result)
    {
        var tokens = FindRun(key, row => row.EventId);
        result = tokens.Any ? tokens.First : null;
        return tokens.Any;
    }
}
