using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Rows.Settings;

/// <summary>Why a window opens by itself, which decides how often it may.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<PopKind>))]
public enum PopKind
{
    /// <summary>The player gets what is theirs: it is never held back.</summary>
    Earned,

    /// <summary>Something new can be done.</summary>
    News,

    /// <summary>The game asks the player for something: only after a won level, and once a day.</summary>
    Prompt,

    /// <summary>Something is sold: once a visit.</summary>
    Offer,
}
