/*
 * Rewrites the label named Text only when the seconds left differ from those last shown, though it
 * is asked again on every update.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Counts down to the end of a sale.</summary>
internal sealed class StoreSaleCountdown : Behaviour, IUpdate
{
    /// <summary>
    /// Begins below zero so that even a sale with 0 seconds left is written once.
    /// </summary>
    private int _shown = -1;

    public StoreSaleConfigModel? Sale { get; set; }

    /// <summary>The words around the time.</summary>
    public string Key { get; set; } = "";

    public void Update()
    {
        if (Sale is not { SecondsLeft: var left } || left == _shown)
            return;
        _shown = left;
        var time = CommonUtils.FormatLongToTimeStr(left * 1000L);
        Object.FindDeep("Text")!.Get<Label>()!.Text = Key.Length == 0 ? time : Texts.Get(Key, time);
    }
}
