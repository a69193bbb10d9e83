using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Popups.Sequence;

/// <summary>A row of the list, and the class that it names; none when this version of the game does not know it.</summary>
public sealed record PopStep(string Name, PopKind Kind, PopMethod? Method);
