/*
 * Shows the start window and plays its music. The play button logs in and asks for the loading
 * scene, handing it Home as the scene to load next.
 */
using Quillo.Engine.Animation;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Scenes;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.App.Loading;

/// <summary>The restaurant front with the way into the game.</summary>
public sealed class LoginController : UIWindowController
{
    protected override void PrivateAwake()
    {
        // OnOpenWindow starts the music instead.
        IsPlayDefaultOpenAudio = false;
        BindEvent("PlayButton", static _ =>
        {
            Manager<AccountManager>.Instance.Login();
            SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home);
        });
        BindEvent("Scene/Cat", static cat => cat.Get<Animator>()!.Play("hop"), playSound: false);
    }

    /// <summary>
    /// The grant is handed to RunOnce, not called directly, because this method runs again for each
    /// new window.
    /// </summary>
    protected override void OnFirstFrame() => Manager<StorageManager>.Instance.RunOnce(StartingResources.Grant);

    protected override void OnOpenWindow(object[] arguments) =>
        Manager<AudioManager>.Instance.PlayMusic(SfxNameConst.sfx_enter_game);
}
