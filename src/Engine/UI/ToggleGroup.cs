using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Keeps at most one of the toggles below its object on.</summary>
public sealed class ToggleGroup : Behaviour
{
    private readonly List<Toggle> _found = [];

    /// <summary>Whether a click may switch the last one off.</summary>
    [Authored]
    public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on.</summary>
    public Toggle? Selected => Members().Find(static toggle => toggle.IsOn);

    internal void SwitchOffOthers(Toggle chosen)
    {
        foreach (var toggle in Members().ToArray())
        {
            if (toggle != chosen && chosen.IsOn)
                toggle.IsOn = false;
        }
    }

    private List<Toggle> Members()
    {
        _found.Clear();
        Object.CollectInTree(_found);
        _found.RemoveAll(toggle => toggle.Group != this);
        return _found;
    }
}
