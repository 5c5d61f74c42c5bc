namespace Q7RModule.ResourceCacheSystem;

/// <summary>Where a cache's facade keeps its manager: none until something is registered.</summary>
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

    /// <summary>Registers ahead of all that follows, but only when the cache is first used: the first picture waits for no JSON.</summary>
    public void AtFirstUse(Action register) => putOff += register;

    /// <summary>The manager for a lookup; without one, an error line tells how to feed the cache.</summary>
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
