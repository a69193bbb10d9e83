using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Preparation;

/// <summary>Stands beside the list while its box is chosen, and opens the box like a tap on its cell.</summary>
public sealed class LevelBoxStateView
{
    private readonly SceneObject _panel;

    public LevelBoxStateView(SceneObject panel, Action open)
    {
        _panel = panel;
        OpenButton.Get<Button>()!.Listen(open);
    }

    public SceneObject OpenButton => _panel.Find("OpenButton")!;

    public void SetActive(bool active) => _panel.SetActive(active);

    /// <param name="name">What the box opens; empty for levels.</param>
    public void ShowName(string name) =>
        _panel.Find("TitleText")!.Get<Label>()!.Text = name.Length > 0 ? name.Trim() : "&key.UI_levels_box";

    public void ShowOpen(bool isOpen)
    {
        _panel.Find("View/Box")!.SetActive(!isOpen);
        _panel.Find("View/Open")!.SetActive(isOpen);
        _panel.Find("Text")!.SetActive(!isOpen);
        OpenButton.SetActive(!isOpen);
    }
}
