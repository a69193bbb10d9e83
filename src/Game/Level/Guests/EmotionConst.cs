namespace Quillo.Game.Level.Guests;

/// <summary>The moods in which a guest stands and walks.</summary>
public static class EmotionConst
{
    public const string C_Angry = "angry";
    public const string C_Upset = "upset";
    public const string C_Bored = "bored";
    public const string C_Normal = "normal";
    public const string C_Happy = "happy";
}
