namespace Quillo.Game.UI.Sequence;

/// <summary>Has steps that need no class of their own.</summary>
public interface IPopMethods
{
    /// <summary>The step of a name; null for an unknown one.</summary>
    PopMethod? Find(string name);
}
