/*
 * Holds action names that Avatar compares with AnimationId, so spellings must match that data.
 */
namespace Quillo.Game.Level.Guests;

/// <summary>What every figure can do.</summary>
public static class AvatarActionConst
{
    public const string C_Stand = "stand";
    public const string C_Bored = "bored";
    public const string C_Angry = "angry";
    public const string C_Upset = "upset";
    public const string C_Happy = "happy";
    public const string C_Walk = "walk";
    public const string C_HappyWalk = "walk_happy";
    public const string C_AngryWalk = "walk_angry";

    /// <summary>
    /// Avatar.PlayAction branches on this; a walk name left out would not move the figure.
    /// </summary>
    public static bool IsWalk(string action) => action is C_Walk or C_HappyWalk or C_AngryWalk;
}
