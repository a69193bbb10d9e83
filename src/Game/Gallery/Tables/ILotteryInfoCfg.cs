namespace Quillo.Game.Gallery.Tables;

/// <summary>What the card shop sells, be it a pack or a turn of the wheel.</summary>
public interface ILotteryInfoCfg
{
    /// <summary>In coins; 0 is free.</summary>
    int ItemPrice { get; }

    string DesString { get; }

    /// <summary>What there is to know before paying; empty for nothing more than <see cref="DesString"/>.</summary>
    string Details { get; }

    string PictureName { get; }

    string ButtonKey { get; }
}
