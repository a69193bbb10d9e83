using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.DevTools.Career;

/// <summary>Something that can be tapped.</summary>
/// <param name="Window">The name of the window it belongs to; empty outside of all.</param>
/// <param name="Part">The thing itself.</param>
/// <param name="Place">Its middle on the screen.</param>
internal sealed record SeenControl(string Window, SceneObject Part, Vector2 Place)
{
    public string Name => Part.Name;

    public override string ToString() => $"{Window}: {Part.Parent?.Name}/{Part.Name}";
}
