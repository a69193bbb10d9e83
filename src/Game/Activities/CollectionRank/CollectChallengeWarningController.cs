/*
 * Warns that the smiles collected in the running level are about to be lost. OnOpenWindow stops
 * the music, writes the count and hides the smile pictures that are too many; OnCloseWindow starts
 * the music of the level's map again.
 */
using System.Numerics;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The smiles of the level would be lost.</summary>
public sealed class CollectChallengeWarningController : EventWarningWindow
{
    private const int SmilesShown = 5;
    private const float SmileWidth = 50;

    protected override ActivityEntityBaseModel Event => Manager<CollectionRankActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Manager<AudioManager>.Instance.StopAllMusic();
        var count = Level.LevelResult.CurrentSmileCount;
        GetItem<Label>(Root + "Count")!.Text = $"{count}";
        // With 3 smiles, pictures 4 and 5 are hidden. From 5 on all stay, and the number alone
        // tells how many there are.
        for (var smile = count + 1; smile <= SmilesShown; smile++)
            HideSmile(smile);
        ShowLosses(Texts.Count(count, "&key.UI_race_only_won_one", "&key.UI_race_only_won"));
    }

    protected override void OnCloseWindow(bool destroy) => Manager<AudioManager>.Instance.PlayMusic(GameHelper.GetGameBgmPathByMapId(Level.MapId), goesOn: true);

    /// <summary>Of a few smiles each is seen. The others and their number move together.</summary>
    private void HideSmile(int number)
    {
        GetItem(Root + $"Loss/Smile{number}")!.SetActive(false);
        // The shifts add up: two hidden smiles move the row 50 to the right and the number 50 to
        // the left, so each smile may be hidden only once.
        GetItem(Root + "Loss")!.Transform.AnchoredPosition += new Vector2(SmileWidth / 2, 0);
        GetItem(Root + "Count")!.Transform.AnchoredPosition -= new Vector2(SmileWidth / 2, 0);
    }
}
