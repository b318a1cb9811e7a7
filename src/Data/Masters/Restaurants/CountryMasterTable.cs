/*
 * Filters Rows by country type lazily, so each enumeration scans the table again.
 */
namespace Data;

public sealed partial class CountryMasterTable
{
    public IEnumerable<CountryMaster> GetCountryMastersCountryType(int countryType) =>
        Rows.Where(row => row.CountryType == countryType);
}
