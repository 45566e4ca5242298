using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

public sealed class MixerPanelPresenter : PanelBase<MixerPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] MixerPot _pot = null!;
    [SceneField] MixerOptions _categories = null!, _items = null!;
    [SceneField] AnimatedConversionComponent _conversion = null!;
    [SceneField] ItemIcon _input = null!, _output = null!;
    [SceneField] LocalizableText _inputOwned = null!, _outputOwned = null!;
    [SceneField] Text _amount = null!;
    [SceneField] ValueSelectorPresenter _batches = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.Help, _help);
        RegisterPresenter(model => model.Batches, _batches);
    }

    protected override void BindModel()
    {
        (_categories.Clicked, _items.Clicked) = (Model.SelectCategory, Model.SelectItem);
        Model.Mixed += Celebrate;
        Follow(Model, Refresh);
        _conversion.PlayIdleSequence();
    }

    protected override void UnbindModel() => Model.Mixed -= Celebrate;

    void Refresh()
    {
        var (mixer, recipe, batches, most) = (Model.Mixer, Model.Recipe, Model.Batches.CurrentValue, Model.MaxBatches);
        var isRainbow = mixer.Table.Type == MixersFeatureParameters.Type.DUST_RAINBOW; // then the choice above is what goes into the pot
        _categories.Show([.. mixer.Table.Categories.Select(category =>
            (category.Icon, isRainbow ? Model.Owned(category.Icon) : (int?)null, false))], mixer.CategoryIndex);
        _items.Show([.. mixer.Items.Select(item => (item.Name, (int?)Model.Owned(item.Name), item.MixId.Length == 0))], mixer.ItemIndex);
        _pot.Show(recipe.InputItem.Name);
        Show(recipe.InputItem, _input, _inputOwned, CreatureRarity.UNCOMMON);
        Show(recipe.OutputItem, _output, _outputOwned, CreatureRarity.RARE);
        var each = recipe.InputItem.Amount;
        _amount.Value = most > 0
            ? _texts.FormatAsScope(batches * each, most * each)
            : _texts.FormatAsScope(Model.Owned(recipe.InputItem.Name), each, Palette.Negative);

        void Show(SimpleGameItem item, ItemIcon icon, LocalizableText owned, CreatureRarity ground)
        {
            icon.Setup(_looks.Of(item.Name) with { Rarity = ground, Amount = _texts.FormatAsNumber(item.Amount * batches) });
            owned.SetParameters([_texts.FormatAsNumber(Model.Owned(item.Name))]);
        }
    }

    void Celebrate(string made)
    {
        _pot.Stir(made);
        _conversion.PlayMixSequence();
    }
}
