using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>All places on the desk by name, and when those open that are not there from the start.</summary>
public sealed class Places(RestaurantSheets sheets)
{
    private readonly Dictionary<string, List<Place>> _devices = [];
    private readonly List<UnlockRegionConfig> _openings = [];

    public IReadOnlyList<UnlockRegionConfig> Openings => _openings;

    /// <summary>The places that a row stands for. Their areas are numbered on from the row's.</summary>
    public IReadOnlyList<Place> Of(SheetRow row)
    {
        var node = row["node"];
        if (_devices.TryGetValue(node, out var known))
            return known;

        var count = row.Number("places", blank: 1);
        var places = Enumerable.Range(0, count)
            .Select(i => new Place(count == 1 ? node : $"{node}{i + 1}", row.Number("area") + i))
            .ToList();
        if (places.Any(place => _devices.Values.Any(others => others.Exists(other => other.Area == place.Area))))
            throw row.Wrong($"An area of {node} belongs to something else.");

        _devices.Add(node, places);
        _openings.AddRange(places.Zip(row.Names("opens"), (place, opening) => ToOpening(place, opening, row)));
        return places;
    }

    public IEnumerable<string> Names => _devices.Keys;

    /// <summary>The places of a device such as "Pan", or one such as "Pan2"; none when nothing has that name.</summary>
    public IReadOnlyList<Place> Find(string name) =>
        _devices.GetValueOrDefault(name) ?? [.. _devices.Values.SelectMany(places => places).Where(place => place.Node == name)];

    /// <summary>"3-1", "upgrade 1", or both: "3-1 upgrade 1".</summary>
    private UnlockRegionConfig ToOpening(Place place, string opening, SheetRow row)
    {
        const string Upgrade = "upgrade ";
        var (level, upgrade) = opening.IndexOf(Upgrade, StringComparison.Ordinal) is >= 0 and var at
            ? (opening[..at].Trim(), opening[(at + Upgrade.Length)..])
            : (opening, "0");
        return new()
        {
            Id = place.Area,
            Level = upgrade is "0" or "1" or "2" ? upgrade[0] - '0' : throw row.Wrong($"\"{opening}\" is no upgrade."),
            LevelRange = level.Length > 0 ? [sheets.Level(level, row), sheets.Map * 1000 + 999] : [],
        };
    }
}
