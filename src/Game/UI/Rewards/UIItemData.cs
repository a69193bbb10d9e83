using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.Rewards;

/// <summary>A picture and a label that show an item.</summary>
public sealed class UIItemData(Image? icon, Label? value)
{
    private readonly Color _usualColor = value?.Color ?? Color.White;

    public ItemData ItemData { get; private set; }

    /// <param name="item">What it shows.</param>
    /// <param name="prefix">Stands before the count, such as "x ".</param>
    /// <param name="redIfLack">Whether the count turns red while the player holds less.</param>
    public void SetData(ItemData item, string prefix = "", bool redIfLack = false)
    {
        ItemData = item;
        var held = GlobalSystem<UserData>.Instance;
        if (icon is not null)
            icon.Sprite = held.GetResourceIcon(item.Id);
        if (value is null)
            return;
        value.Text = prefix + Utils.FormatNumber(item.Count);
        value.Color = redIfLack && held.GetRes(item.Id) < item.Count ? EColor.NOT_HAS_COINS : _usualColor;
    }
}
