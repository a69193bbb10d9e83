using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Events;

namespace Quillo.Game.UI.Badges;

/// <summary>A red dot that shows while something waits behind its key, with the number when it has a label.</summary>
public sealed class RedPointController : Behaviour
{
    private RedPointConfig? _badge;

    [Authored]
    public string RedPointKey { get; set; } = "";

    [Authored]
    public Label? NumText { get; set; }

    /// <summary>Sets up a badge that code has made, before its first frame.</summary>
    public void SetData(string key, Label? numText = null)
    {
        RedPointKey = key;
        NumText = numText;
    }

    protected override void OnFirstFrame()
    {
        _badge = Manager<RedPointCenter>.Instance.FindKey(RedPointKey);
        if (_badge is null)
            return;
        Object.Hear<RedPointEvent>(OnChanged);
        Show();
    }

    private void OnChanged(RedPointEvent raised)
    {
        if (raised.Index == _badge!.Index)
            Show();
    }

    private void Show()
    {
        if (NumText is not null)
            NumText.Text = $"{_badge!.Value}";
        Object.SetActive(_badge!.Value > 0);
    }
}
