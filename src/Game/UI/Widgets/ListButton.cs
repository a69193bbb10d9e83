using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Widgets;

/// <summary>A button that chooses a page of a window, with one text for the chosen page and one for the others.</summary>
public sealed record ListButton(Button Button, SceneObject Text1, SceneObject Text2, Image ButtonImage);
