namespace Data;

public enum CountryType
{
    Normal = 1,
    Event,
    Tutorial,
}
