/*
 * Creates, returns and replaces a player's save, one row of the profiles table with a version
 * beside its JSON text. AddTo registers the three handlers, which work on the row of the calling
 * player. Get and Update compare the version that the game names with the stored one; a mismatch
 * throws an error that carries the stored save. Create and Update check the new text before they
 * write.
 */
using System.Text.Json;
using Quillo.Protocol;

namespace Quillo.Server.Api.Profiles;

/// <summary>
/// Keeps one save for each player. Only who knows the version that is here may replace it, so that none is lost to a
/// device that has missed something.
/// </summary>
internal sealed class ProfileAnswers(ServerDatabase data)
{
    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CGetProfile, SGetProfile>(Get);
        answers.Add<CCreateProfile, SCreateProfile>(Create);
        answers.Add<CUpdateProfile, SUpdateProfile>(Update);
    }

    private SGetProfile Get(CGetProfile request, ApiCall call)
    {
        var answer = new SGetProfile { Profile = Find(call) };
        return answer.Profile.Version == request.OldVersion ? answer : throw Conflict(answer);
    }

    private SCreateProfile Create(CCreateProfile request, ApiCall call)
    {
        // A missing profile fails here too: it counts as empty text, which is no JSON.
        Check(request.Profile);
        var count = data.Run(
            "INSERT OR IGNORE INTO profiles (player_id, version, json) VALUES ($0, $1, $2)",
            call.PlayerId, (long)request.Profile.Version, request.Profile.Json);
        // The player's id is the primary key, so a second save is ignored and the count is 0.
        return count == 1 ? new SCreateProfile() : throw new ApiError(ErrorCode.ProfileExistsError, "there is a profile");
    }

    private SUpdateProfile Update(CUpdateProfile request, ApiCall call)
    {
        Check(request.Profile);
        var known = Find(call);
        // With version 5 stored, a request that names 5 and brings 6 passes; one that names 4, or
        // brings 5 again, is a conflict.
        if (known.Version != request.OldVersion || request.Profile.Version <= known.Version)
            throw Conflict(new SUpdateProfile { Profile = known });
        data.Run(
            "UPDATE profiles SET version = $1, json = $2 WHERE player_id = $0",
            call.PlayerId, (long)request.Profile.Version, request.Profile.Json);
        return new SUpdateProfile { Profile = new Profile { Version = request.Profile.Version } };
    }

    private Profile Find(ApiCall call) => data.Find(
        "SELECT version, json FROM profiles WHERE player_id = $0",
        static row => new Profile { Version = (ulong)row.GetInt64(0), Json = row.GetString(1) },
        call.PlayerId) ?? throw new ApiError(ErrorCode.ProfileNotExistsError, "there is no profile");

    private static ApiError Conflict(Google.Protobuf.IMessage answer) =>
        new(ErrorCode.ProfileVersionConflictionError, "another version is here", answer);

    /// <summary>What can't be read must not take the place of what can.</summary>
    private static void Check(Profile? profile)
    {
        TextLimit.Check(TextLimit.Save, profile?.Json ?? "");
        try
        {
            using var save = JsonDocument.Parse(profile?.Json ?? "");
            // An array or a bare number parses too, but goes on to the throw below.
            if (save.RootElement.ValueKind == JsonValueKind.Object)
                return;
        }
        catch (JsonException)
        {
        }

        throw new ApiError(ErrorCode.ParameterError, "this is no save");
    }
}
