namespace Quillo.Game.Activities.PiggyBank;

/// <summary>What the cook says about a piggy bank.</summary>
public enum PiggyBankLeadType
{
    /// <summary>Who he is.</summary>
    FirstOpen,

    /// <summary>There is a new one, with some gems in it.</summary>
    NewPiggyBank,

    /// <summary>The player is about to let him go home with all his gems.</summary>
    EndWarning,

    /// <summary>He is gone.</summary>
    EndActivity,
}
