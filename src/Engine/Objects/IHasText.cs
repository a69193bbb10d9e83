namespace Quillo.Engine.Objects;

/// <summary>A behaviour whose object reads as a text.</summary>
public interface IHasText
{
    string Text { get; }
}
