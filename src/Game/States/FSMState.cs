namespace Quillo.Game.States;

/// <summary>What something is in for a while. A state says only what it does at these moments.</summary>
public interface FSMState<in T>
{
    /// <summary>The atlases that it shows. They are unpacked while the curtain closes.</summary>
    IReadOnlyList<string> Atlases => [];

    GamePlace Place => GamePlace.None;

    void Enter(T entity)
    {
    }

    void Update(T entity, float deltaTime)
    {
    }

    void Exit(T entity)
    {
    }
}
