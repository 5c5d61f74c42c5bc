/*
 * Holds the service's reply words and turns its failure reasons into values that the game can act
 * on.
 */
using Lexiglade.Accounts;

namespace Q7RPlatform.Transferra;

/// <summary>Words in the replies of the cloud-save service, spelled exactly as the service sends them.</summary>
public static class Constants
{
    internal const string Success = ResponseMessages.Success, Failure = ResponseMessages.Failure;
    internal const string FirstSync = "firstSync", NoNeedForSync = "No Need for Data Sync";

    /// <summary>
    /// The match is exact, and "Error occured in update server data " ends with a space that must
    /// stay. Null and unlisted texts give Unknown.
    /// </summary>
    public static UploadFailReason ReasonStrToUploadFailReason(string? reason) => reason switch
    {
        "Unauthorized device" => UploadFailReason.SessionExpired,
        "Error occured in update server data " => UploadFailReason.ServerUpdateFail,
        "Invalid input" => UploadFailReason.NeedUpdateClient,
        "Error occured in update data" => UploadFailReason.NeedHelpContact,
        _ => UploadFailReason.Unknown,
    };
}
