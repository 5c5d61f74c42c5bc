namespace Q7RModule.ResourceCacheSystem;

/// <summary>Holds the manager of a cache, which is null until something is registered.</summary>
internal sealed class CacheSlot<TManager> where TManager : class
{
    private Action? putOff;

    public TManager? Manager
    {
        get
        {
            CatchUp();
            return field;
        }
        set
        {
            CatchUp();
            field = value;
        }
    }

    /// <summary>
    /// Runs this registration at the first use of the cache, before any other. So the first picture does not wait for JSON files.
    /// </summary>
    public void AtFirstUse(Action register) => putOff += register;

    /// <summary>Returns the manager. If it is null, logs an error that tells how to fill the cache.</summary>
    public TManager? ManagerOrComplain(string asset, string content)
    {
        if (Manager == null)
        {
            Debugger.Error($"{asset}이 없어서 초기화되지 않았어요. Resources폴더에서 우클릭 > Create > Q7RModule > ResourceCacheSystem > "
                + $"Create {asset} 으로 스크립터블오브젝트를 만들고 {content}를 등록해주세요.");
        }

        return Manager;
    }

    private void CatchUp()
    {
        (var register, putOff) = (putOff, null);
        register?.Invoke();
    }
}
