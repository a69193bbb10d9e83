using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Lets a clip call whoever waits for one of its moments, by a word that both know.</summary>
public sealed class AnimationEventReceiver : Behaviour
{
    /// <summary>One listener for each word; a later one takes the place of the one before.</summary>
    public static void AddCallback(string word, Action callback) => Manager<Listeners>.Instance[word] = callback;

    public static void RemoveCallback(string word) => Manager<Listeners>.Instance.Remove(word);

    [ClipMark]
    public void OnAnimationEvent(string text) => Manager<Listeners>.Instance.GetValueOrDefault(text)?.Invoke();

    private sealed class Listeners : Dictionary<string, Action>;
}
