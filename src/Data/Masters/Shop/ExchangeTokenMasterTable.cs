/*
 * Scans the rows for a token's offers; no match gives an empty list.
 */
namespace Data;

public sealed partial class ExchangeTokenMasterTable
{
    public List<ExchangeTokenMaster> FindByTokenId(int tokenId) => [.. Rows.Where(row => row.TokenId == tokenId)];
}
