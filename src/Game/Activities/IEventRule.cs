namespace Quillo.Game.Activities;

/// <summary>For whom an event opens.</summary>
public interface IEventRule
{
    /// <inheritdoc cref="Calendar.ActivityModel.CheckOpenType(IReadOnlyList{int}, IReadOnlyList{int})"/>
    IReadOnlyList<int> OpenType { get; }

    /// <summary>A number for each condition.</summary>
    IReadOnlyList<int> OpenTypeParam { get; }
}
