using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data;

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

    /// <summary>The places of a device such as "Pan", or one such as "Pan2"; none when nothing has that name.</summary>
    public IReadOnlyList<Place> Find(string name) =>
        _devices.GetValueOrDefault(name) ?? [.. _devices.Values.SelectMany(places => places).Where(place => place.Node == name)];

    private UnlockRegionConfig ToOpening(Place place, string opening, SheetRow row) => opening switch
    {
        "upgrade 1" => new() { Id = place.Area, Level = 1 },
        "upgrade 2" => new() { Id = place.Area, Level = 2 },
        _ => new() { Id = place.Area, LevelRange = [sheets.Level(opening, row), sheets.Map * 1000 + 999] },
    };
}
