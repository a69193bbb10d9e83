using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>What stands in the file of an event besides its tables.</summary>
internal sealed class EventSheet
{
    [OneOf(typeof(EActivityType))] public string? Type { get; set; }

    /// <summary>The event whose pictures it shows.</summary>
    [Row("events")] public string? Pictures { get; set; }
}
