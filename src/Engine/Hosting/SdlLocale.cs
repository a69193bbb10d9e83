using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>A language with its country, as addresses of texts.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct SdlLocale
{
    public readonly nint Language;
    public readonly nint Country;
}
