using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.Social;

/// <summary>The street pass in a window: offered, stuck in the printer, or printed.</summary>
/// <param name="window">The cat in its corner is as pleased as the player.</param>
/// <param name="name">Of the board in it.</param>
internal sealed class PassBoard(SceneObject window, string name) : UISceneObjectWrapper(window.Find(name))
{
    private const float SecondsToJam = 0.5f;

    private State _state;

    public enum State
    {
        Ask,
        Failed,
        Done,
    }

    public void Show(State state)
    {
        _state = state;
        var isDone = state == State.Done;
        foreach (var part in Enum.GetValues<State>())
            GetItem($"{part}")!.SetActive(part == state);
        GetItem("Title/Ask")!.SetActive(!isDone);
        GetItem("Title/Done")!.SetActive(isDone);
        GetItem("Pass/Nobody")!.SetActive(!isDone);
        GetItem("Pass/Somebody")!.SetActive(isDone);
        GetItem("Pass/Nobody/Name")!.SetActive(state == State.Ask);
        GetItem("Pass/Stuck")!.SetActive(state == State.Failed);
        GetItem("Party")!.SetActive(isDone);
        window.Find("Cat")!.SetActive(!isDone);
        window.Find("HappyCat")!.SetActive(isDone);
        if (state != State.Ask)
            GetItem<Animator>("Pass")!.Play("stamp");
    }

    /// <summary>The printer tries first: whoever taps again sees that it has, however fast the answer is there.</summary>
    public void Fail()
    {
        Show(State.Ask);
        window.After(SecondsToJam, () =>
        {
            if (_state == State.Ask)
                Show(State.Failed);
        });
    }

    /// <param name="name">Not every provider knows it at once, but the game server does.</param>
    public void Welcome(string? name)
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        if (string.IsNullOrEmpty(name))
            name = save.FacebookName;
        GetItem<Label>("Title/Done/Text")!.Text = Texts.Get("&key.UI_pass_welcome", name);
        GetItem<Label>("Pass/Somebody/Name")!.Text = name;
        GetItem<Label>("Pass/Somebody/Number")!.Text = Utils.PlayerIdToString(save.PlayerId);
        Show(State.Done);
    }
}
