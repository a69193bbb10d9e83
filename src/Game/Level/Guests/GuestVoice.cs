using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Guests;

/// <summary>What is heard of a guest: a few sounds without words, by which regulars can be told apart.</summary>
internal sealed class GuestVoice
{
    public const string Arrives = "arrive";
    public const string LikesDish = "yum";
    public const string IsHappy = "happy";
    public const string IsAngry = "angry";
    public const string LeavesHappy = "leave";
    public const string LeavesHungry = "storm";

    private const float DeepestPitch = 0.85f;
    private const float Apart = 0.06f;

    /// <summary>Who has which of the recorded voices; the first of each speaks deepest.</summary>
    private static readonly string[][] Voices =
    [
        ["opera", "queen", "diver", "bride", "student", "dino"],
        ["strongman", "fisher", "hero", "explorer", "twins", "wolf"],
        ["nana", "henwife", "pirate", "punk", "wizard", "ghost"],
        ["pumpkinman", "knight", "beekeeper", "magician", "tourist"],
    ];

    private readonly int _voice;
    private readonly float _pitch;

    /// <param name="figure">The guest's figure.</param>
    public GuestVoice(string figure)
    {
        var person = AvatarConfig.PersonOf(figure);
        _voice = Math.Max(0, Array.FindIndex(Voices, people => people.Contains(person)));
        _pitch = DeepestPitch + (Apart * Math.Max(0, Array.IndexOf(Voices[_voice], person)));
    }

    /// <summary>Nobody says anything twice in the same way.</summary>
    public void Say(string what) =>
        Manager<AudioManager>.Instance.PlaySound($"sfx_guest_{what}_{_voice + 1}", pitch: _pitch * Manager<AudioManager>.Instance.Vary());
}
