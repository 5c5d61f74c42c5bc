namespace Lexiglade.Device;

public enum ConsentStatus { Unknown, NotRequired, Required, Obtained }

/// <summary>Stands in for the phone's consent service: asks the players who must be asked, and stores the standard record.</summary>
/// <remarks>The callbacks get an error message, or null if there was no error.</remarks>
public sealed class ConsentForm
{
    public const string AppliesKey = "IABTCF_gdprApplies", PurposesKey = "IABTCF_PurposeConsents";

    /// <summary>The number of purposes in the record, with one digit each. The sheet asks for the first few.</summary>
    private const int PurposesOfRecord = 10;

    private sealed class State
    {
        public ConsentStatus Status;
    }

    private ConsentForm() { }

    /// <summary>Unknown until an update has succeeded.</summary>
    public static ConsentStatus Status { get => Run.State<State>().Status; private set => Run.State<State>().Status = value; }

    private static ConsentTrouble Trouble => Run.Outside.Mode<ConsentMode>().Trouble;

    public static void Update(Action<string?> done) => Later(() =>
    {
        if (Trouble == ConsentTrouble.Update)
        {
            done("The consent information cannot be updated.");
            return;
        }

        Status = !ConsentCountries.Contains(Phone.Country) ? ConsentStatus.NotRequired
            : SharedPreferences.Contains(PurposesKey) ? ConsentStatus.Obtained
            : ConsentStatus.Required;
        done(null);
    }).Forget();

    public static void Load(Action<ConsentForm?, string?> done) => Later(() =>
    {
        bool fails = Trouble == ConsentTrouble.Load;
        done(fails ? null : new ConsentForm(), fails ? "The consent form cannot be loaded." : null);
    }).Forget();

    public void Show(Action<string?> dismissed)
    {
        if (Trouble == ConsentTrouble.Show)
            Answer.Later(() => dismissed("The consent form cannot be shown."));
        else
            new ConsentSheet(StoredPurposes(), Keep, () => dismissed(null)).Open();
    }

    private static async Task Later(Action answer)
    {
        await Wait.NextFrame;

        // The first update is requested when the program starts. Reading the record then would delay the first picture.
        await Run.Current.WarmedUp;
        await Wait.Until(static () => Trouble != ConsentTrouble.Silent);
        answer();
    }

    private static string StoredPurposes()
    {
        try
        {
            return SharedPreferences.GetString(PurposesKey, "");
        }
        catch (InvalidCastException)
        {
            return "";
        }
    }

    private static void Keep(string digits)
    {
        SharedPreferences.Put(AppliesKey, 1);
        SharedPreferences.Put(PurposesKey, digits.PadRight(PurposesOfRecord, '0'));
        Status = ConsentStatus.Obtained;
    }
}
