namespace Quillo.Engine.Preferences;

public static class DiskErrors
{
    // No room on the device, and no room left for this user: Linux, then macOS, then Windows.
    private static readonly int[] FullCodes = [28, 122, 69, unchecked((int)0x80070070), unchecked((int)0x80070027)];

    // Linux, then macOS, then Windows.
    private static readonly int[] HeldCodes = [11, 35, unchecked((int)0x80070020), unchecked((int)0x80070021)];

    public static bool IsDiskFull(Exception? failure) => failure is IOException && FullCodes.Contains(failure.HResult);

    /// <summary>Another program has the file. That says nothing of what is in it.</summary>
    public static bool IsHeld(Exception? failure) => failure is IOException && HeldCodes.Contains(failure.HResult);
}
