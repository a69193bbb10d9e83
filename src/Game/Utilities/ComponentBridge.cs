using Quillo.Engine.Objects;

namespace Quillo.Game.Utilities;

/// <summary>
/// Holds the place of a behaviour that is chosen when its object is first shown. All bridges of the object give way to what
/// they stand for before any of that begins.
/// </summary>
public class ComponentBridge : Behaviour
{
    /// <summary>Puts what is meant on the object; null for nothing.</summary>
    protected virtual Behaviour? AddTargetComponent() => null;

    protected override void OnCreated()
    {
        Object.SetActive(false);
        foreach (var bridge in Object.Behaviours.OfType<ComponentBridge>().ToArray())
        {
            if (bridge.AddTargetComponent() is { } target)
                target.Enabled = bridge.Enabled;
            bridge.Remove();
        }

        Object.SetActive(true);
    }
}
