using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Windows;

/// <summary>Lets its children go off in turn, never the same one twice in a row.</summary>
public sealed class Fireworks : Behaviour, IUpdate
{
    private int _last = -1;
    private float _left;

    public void Update()
    {
        _left -= Stage.Time.Delta;
        if (_left > 0)
            return;
        _left = 1 + (0.5f * Stage.Random.NextSingle());
        var rockets = Object.Children;
        var next = Stage.Random.Next(_last < 0 ? rockets.Count : rockets.Count - 1);
        if (_last >= 0 && next >= _last)
            next++;
        _last = next;
        rockets[next].SetActive(false);
        foreach (var rocket in rockets)
            rocket.SetActive(true);
    }
}
