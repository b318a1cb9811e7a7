/*
 * Sets the cook, staff and customer costumes of one person for one country in a single call.
 */
using MessagePack;

namespace Data;

/// <summary>Dresses a person for a country's restaurant.</summary>
[MessagePackObject]
public sealed record CostumeChangeRequest : RequestBase, IEndpoint<CostumeChangeResponse>
{
    public static string ApiPath => "character/costume/change";

    [Key("person_id")] public int PersonId { get; set; }
    [Key("country_id")] public int CountryId { get; set; }
    /// <summary>
    /// An id left unset is still sent, as 0, so fill all three costume ids.
    /// </summary>
    [Key("cook_costume_id")] public long CookCostumeId { get; set; }
    [Key("staff_costume_id")] public long StaffCostumeId { get; set; }
    [Key("customer_costume_id")] public long CustomerCostumeId { get; set; }
}

[MessagePackObject]
public sealed record CostumeChangeResponse : ResponseBase;
