using Quillo.Game.World;

namespace Quillo.Game.Level;

/// <summary>Runs a cooking level.</summary>
public sealed class MyTinyGame
{
    public EnterGameParm? Parm { get; private set; }

    /// <summary>The level stands still.</summary>
    public bool IsPause { get; private set; }

    public void Prepare(EnterGameParm parm) => Parm = parm;

    public void Update(float deltaTime)
    {
    }

    public void Exit() => Parm = null;
}
