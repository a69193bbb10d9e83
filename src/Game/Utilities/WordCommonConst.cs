namespace Quillo.Game.Utilities;

public static class WordCommonConst
{
    /// <summary>Under which the home's save keeps the kinds of things that were opened ahead of their time.</summary>
    public const string PreUnlockGoodsType = "PreUnlockGoodsType";
}
