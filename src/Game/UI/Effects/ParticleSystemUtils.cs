using Quillo.Engine.Drawing;

namespace Quillo.Game.UI.Effects;

/// <summary>Starts and stops several particle effects at once; missing ones are left out.</summary>
public static class ParticleSystemUtils
{
    /// <param name="systems">The effects.</param>
    /// <param name="withChildren">Whether those below them in the tree take part.</param>
    public static void Play(IEnumerable<Particles?>? systems, bool withChildren = true) =>
        ForAll(systems, withChildren, static system => system.Play());

    /// <summary>No more come; what is in the air flies on to its end.</summary>
    public static void Stop(IEnumerable<Particles?>? systems, bool withChildren = true) =>
        ForAll(systems, withChildren, static system => system.Stop());

    private static void ForAll(IEnumerable<Particles?>? systems, bool withChildren, Action<Particles> action)
    {
        foreach (var system in systems?.OfType<Particles>() ?? [])
        {
            List<Particles> all = [system];
            if (withChildren)
            {
                all.Clear();
                system.Object.CollectInTree(all);
            }

            all.ForEach(action);
        }
    }
}
