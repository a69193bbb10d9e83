using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Home;

/// <summary>Who sits in the furniture of the Food Street, or stands behind a counter there.</summary>
public sealed class GuestTests : HomeTest
{
    private const int FramesUntilAllHaveWaved = 900;

    [Theory]
    [InlineData("room 20001 1", "hero/eyes")]
    [InlineData("room 20002 1", "boat/cook/arm")]
    [InlineData("room 20003 1", "bride/arm", "bride/eyes", "fisher/arm-far", "barlow/arm", "driver/arm")]
    public void They_wave_and_blink(string room, params string[] limbs)
    {
        Play(room);
        var waiting = limbs.Select(limb => new ObjectFinder(Stage).FindShown(limb) ?? throw new InvalidOperationException($"'{limb}' is not there.")).ToList();
        for (var frame = 0; waiting.Count > 0 && frame < FramesUntilAllHaveWaved; frame++)
        {
            Host.Run(1);
            waiting.RemoveAll(static limb => Vector2.Distance(Diagonal(limb), Diagonal(limb.Parent!)) > 0.1f * Diagonal(limb).Length());
        }

        Assert.Empty(waiting.Select(static limb => limb.PathInTree()));
    }

    /// <summary>As it is seen; a limb at rest shares it with its body.</summary>
    private static Vector2 Diagonal(SceneObject part) => part.Transform.ToWorld(Vector2.One) - part.Transform.ToWorld(Vector2.Zero);
}
