using System.Security.Cryptography;
using Quillo.Protocol;

namespace Quillo.Server.Api.Pictures;

/// <summary>Keeps pictures that players share, and gives each an address.</summary>
/// <param name="folder">Where they lie.</param>
/// <param name="address">Of the folder, with a slash at the end.</param>
internal sealed class PictureAnswers(string folder, string address)
{
    private const int LargestPicture = 4 << 20;

    /// <summary>The first bytes of the kinds that are taken, by the endings of their files.</summary>
    private static readonly Dictionary<string, byte[]> Kinds = new()
    {
        ["jpg"] = [0xFF, 0xD8, 0xFF],
        ["png"] = [0x89, (byte)'P', (byte)'N', (byte)'G'],
    };

    public void AddTo(ApiAnswers answers) => answers.Add<CUploadFile, SUploadFile>((request, _) => Keep(request.File));

    private SUploadFile Keep(Quillo.Protocol.File? picture)
    {
        if (picture is null || picture.FileData.Length > LargestPicture || !IsPicture(picture))
            throw new ApiError(ErrorCode.ParameterError, "this is no picture to share");

        // The name is the server's own, and the same for the same picture.
        var name = $"{Convert.ToHexStringLower(SHA256.HashData(picture.FileData.Span))}.{picture.FileType}";
        PrivateFolder.Make(folder);
        System.IO.File.WriteAllBytes(Path.Combine(folder, name), picture.FileData.ToByteArray());
        return new SUploadFile { FileRul = address + name };
    }

    private static bool IsPicture(Quillo.Protocol.File file) =>
        Kinds.TryGetValue(file.FileType, out var beginning) && file.FileData.Span.StartsWith(beginning);
}
