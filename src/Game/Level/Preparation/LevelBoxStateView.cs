using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.Level.Preparation;

/// <summary>Stands beside the list while its box is chosen, and opens the box like a tap on its cell.</summary>
public sealed class LevelBoxStateView
{
    private readonly SceneObject _panel;

    public LevelBoxStateView(SceneObject panel, Action open)
    {
        _panel = panel;
        OpenButton.Get<Button>()!.Clicked += open;
    }

    public SceneObject OpenButton => _panel.Find("OpenButton")!;

    public void SetActive(bool active) => _panel.SetActive(active);

    public void ShowOpen(bool isOpen)
    {
        _panel.Find("View/Box")!.SetActive(!isOpen);
        _panel.Find("View/Open")!.SetActive(isOpen);
        _panel.Find("Text")!.SetActive(!isOpen);
        OpenButton.SetActive(!isOpen);
    }
}
