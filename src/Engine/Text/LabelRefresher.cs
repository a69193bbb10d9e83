namespace Quillo.Engine.Text;

/// <summary>Has labels drawn anew that nobody changed: those that came to rest, and all when their glyphs are gone.</summary>
internal sealed class LabelRefresher
{
    private readonly Stage _stage;
    private readonly List<LabelMotion> _moving = [];

    public LabelRefresher(Stage stage)
    {
        _stage = stage;
        stage.Screen.Resized += DropGlyphs;
    }

    public void Watch(LabelMotion motion) => _moving.Add(motion);

    public void Run()
    {
        if (_stage.Glyphs.IsFull)
            DropGlyphs();
        for (var i = _moving.Count - 1; i >= 0; i--)
        {
            if (!_moving[i].HasEnded(_stage.Time.Frame))
                continue;
            _moving[i] = _moving[^1];
            _moving.RemoveAt(_moving.Count - 1);
        }
    }

    /// <summary>Hidden labels are drawn anew anyway when they show.</summary>
    public void RefreshAll()
    {
        foreach (var graphic in _stage.Drawing.Items)
            (graphic as Label)?.MarkChanged();
    }

    private void DropGlyphs()
    {
        _stage.Glyphs.Clear();
        RefreshAll();
    }
}
