namespace App;

public enum CountryType
{
    Normal = 1,
    Event,
    Tutorial,
}
