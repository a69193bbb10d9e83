using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.UI.Widgets;

/// <summary>The parts of a figure by their names.</summary>
public sealed class Skeleton
{
    private readonly Dictionary<string, Transform> _bones = [];

    /// <summary>Of several parts of a name, the first one counts.</summary>
    public Skeleton(IEnumerable<Transform>? bones)
    {
        foreach (var bone in bones ?? [])
        {
            if (!_bones.TryAdd(bone.Object.Name, bone))
                DebugUtil.LogError("Skeleton Add Bone, a bone has already been collected with same name : {0}", bone.Object.Name);
        }
    }

    public Transform? GetBone(string name) => _bones.GetValueOrDefault(name);
}
