namespace Lexiglade.Shell;

/// <summary>Tells whether the player's data set takes part in an A/B test.</summary>
public sealed class DataSetManager : Tessel.Singleton<DataSetManager>
{
    /// <summary>The data sets of each test that is held. A feature whose test is not listed is on for everybody.</summary>
    public Dictionary<Test, string[]> currentTest { get; } = [];

    public bool CheckDataset(Test test) =>
        !currentTest.TryGetValue(test, out var names)
        || names.Contains(Preferences.Get(Director.UX_TEST_DATASET_KEY, Director.MasterDataSet));

    protected override void OnCreated() => SetCurrentTest();

    /// <summary>The place to fill <see cref="currentTest"/>. At present no test is held.</summary>
    private static void SetCurrentTest() { }
}
