using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Scenes;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.App.Loading;

/// <summary>Prepares the next scene and then asks for it.</summary>
public sealed class LoadingController : Behaviour
{
    private object[] _parameters = [];

    /// <summary>Takes the next scene's type and what that scene is given.</summary>
    public void SetThroughParm(object[] parameters) => _parameters = parameters;

    protected override void OnFirstFrame() => StartRoutine(CoLoad());

    private IEnumerator<Wait?> CoLoad()
    {
        if (!SceneFsm.Instance.ClientInited)
        {
            // First the screen shows, then its work begins.
            yield return Wait.EndOfFrame;
            if (AssetConfigController.Instance.UseAssetBundle)
                yield return Wait.For(StartRoutine(new ContentUpdate().Run()));
            Manager<LocaleConfigManager>.Instance.InitConfigs();
            Stage.Audio.Sounds.Load(AudioManager.SoundFolder);
            StaticData.Load();
            SceneFsm.Instance.ClientInited = true;
        }

        yield return Wait.Frame;
        SceneFsm.Instance.ChangeScene((SceneType)_parameters[0], _parameters);
    }
}
