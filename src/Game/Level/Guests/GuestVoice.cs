using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Guests;

/// <summary>What is heard of a guest: a few sounds without words, in a high or a low voice.</summary>
/// <param name="figure">The guest's figure.</param>
internal sealed class GuestVoice(string figure)
{
    public const string Arrives = "arrive";
    public const string LikesDish = "yum";
    public const string IsHappy = "happy";
    public const string IsAngry = "angry";
    public const string LeavesHappy = "leave";
    public const string LeavesHungry = "storm";

    private static readonly string[] LowVoices =
        ["hero", "tourist", "beekeeper", "magician", "strongman", "fisher", "knight", "twins", "explorer", "pumpkinman", "wolf"];

    private readonly int _voice = LowVoices.Contains(AvatarConfig.PersonOf(figure)) ? 2 : 1;

    /// <summary>Nobody says anything twice in the same way.</summary>
    public void Say(string what) => Manager<AudioManager>.Instance.PlaySound($"sfx_guest_{what}_{_voice}", pitch: Manager<AudioManager>.Instance.Vary());
}
