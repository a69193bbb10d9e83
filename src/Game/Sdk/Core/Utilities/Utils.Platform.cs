using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Web;

namespace Quillo.Game.Sdk.Core.Utilities;

public static partial class Utils
{
    public static bool IsDiskFull(Exception? failure) => DiskErrors.IsDiskFull(failure);

    /// <summary>The text at a web address.</summary>
    /// <exception cref="WebFailureException">There is no answer.</exception>
    public static async Task<string> WWWLoadText(string address) =>
        (await Manager<WebTransport>.Instance.FetchAsync(new WebCall(address)).ConfigureAwait(false)).Text;

    /// <param name="animator">Plays the state from somewhere in the middle.</param>
    /// <param name="stateName">The state.</param>
    /// <param name="normalizedTime">The part of it to leave out, 0 to 1.</param>
    public static void JumpToAnimation(Animator animator, string stateName, float normalizedTime) =>
        animator.Play(stateName, normalizedTime);

    /// <summary>Turns an object to the nearest quarter; from the middle between two, back.</summary>
    public static void AmendBuildingRotation(Transform transform)
    {
        var quarters = (((transform.Rotation % 360) + 360) % 360) / 90;
        transform.Rotation = 90 * (MathF.Ceiling(quarters - 0.5f) % 4);
    }
}
