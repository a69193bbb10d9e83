using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.App.Audio;
using Quillo.Game.Data;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The smiles of the level would be lost.</summary>
public sealed class CollectChallengeWarningController : EventWarningWindow
{
    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        Manager<AudioManager>.Instance.StopAllMusic();
        var count = Level.LevelResult.CurrentSmileCount;
        GetItem<Label>(Root + "Smiles/Count")!.Text = $"{count}";
        GetItem<Label>(Root + "Board/Text")!.Text = count == 1 ? "&key.UI_race_lose_one"
            : Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat("&key.UI_race_lose", $"{count}");
    }

    protected override void OnCloseWindow(bool destroy) => Manager<AudioManager>.Instance.PlayMusic(GameHelper.GetGameBgmPathByMapId(Level.MapId));
}
