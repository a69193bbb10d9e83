namespace Quillo.Engine.Preferences;

public enum PreferenceProblem
{
    /// <summary>What was saved can't be read; it is kept under another name.</summary>
    Unreadable,

    /// <summary>The disk has no room for what is to be saved.</summary>
    DiskFull,

    /// <summary>The file or its folder can't be written.</summary>
    NotWritable,
}
