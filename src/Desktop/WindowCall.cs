using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Quillo.Desktop;

/// <summary>Lets a game that finds its data folder taken call the window of the one that has it.</summary>
internal static class WindowCall
{
    private const byte Heard = 1;
    private const int LongestLink = 2000;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan PatienceToConnect = TimeSpan.FromMilliseconds(250);

    /// <summary>Answers calls until the window closes.</summary>
    /// <param name="folder">The data folder of this game.</param>
    /// <param name="called">Gets the link that the caller was started with, or an empty text, on another thread than the game's.</param>
    public static async Task AnswerAsync(string folder, Action<string> called, CancellationToken end)
    {
        try
        {
            while (true)
            {
                using var pipe = new NamedPipeServerStream(PipeOf(folder), PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(end).ConfigureAwait(false);
                await AnswerAsync(pipe, called, end).ConfigureAwait(false);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or OperationCanceledException)
        {
            // Whoever calls gets no answer, and says so.
        }
    }

    /// <summary>Whether the other game has come to the front. One that hangs does not answer.</summary>
    public static async Task<bool> MakeAsync(string folder, string link)
    {
        try
        {
            using var patience = new CancellationTokenSource(Patience);
            using var pipe = new NamedPipeClientStream(".", PipeOf(folder), PipeDirection.InOut, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            await pipe.ConnectAsync(PatienceToConnect, patience.Token).ConfigureAwait(false);
            await pipe.WriteAsync(Encoding.UTF8.GetBytes(link + '\n'), patience.Token).ConfigureAwait(false);
            var answer = new byte[1];
            return await pipe.ReadAsync(answer, patience.Token).ConfigureAwait(false) == 1 && answer[0] == Heard;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or OperationCanceledException or TimeoutException)
        {
            return false;
        }
    }

    private static async Task AnswerAsync(NamedPipeServerStream pipe, Action<string> called, CancellationToken end)
    {
        try
        {
            called(await ReadLinkAsync(pipe, end).ConfigureAwait(false));
            await pipe.WriteAsync(new[] { Heard }, end).ConfigureAwait(false);
        }
        catch (IOException)
        {
            // The caller is gone already.
        }
    }

    /// <summary>What has no end in good time, or is too long, is no link.</summary>
    private static async Task<string> ReadLinkAsync(NamedPipeServerStream pipe, CancellationToken end)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(end);
        patience.CancelAfter(Patience);
        var link = new byte[LongestLink];
        var length = 0;
        try
        {
            while (length < link.Length && await pipe.ReadAsync(link.AsMemory(length), patience.Token).ConfigureAwait(false) is > 0 and var read)
            {
                length += read;
                if (link[length - 1] == '\n')
                    return Encoding.UTF8.GetString(link, 0, length - 1);
            }
        }
        catch (OperationCanceledException) when (!end.IsCancellationRequested)
        {
            // The window comes to the front all the same.
        }

        return "";
    }

    /// <summary>Short, since some systems allow few letters for it.</summary>
    private static string PipeOf(string folder) =>
        "quillo-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))).AsSpan(0, 8));
}
