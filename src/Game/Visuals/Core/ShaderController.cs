namespace Orvane.Game.Visuals.Core;

/// <summary>The numbers of the values that the sprite effects read. Setting one by its number saves looking for its name.</summary>
public static class ShaderController
{
    public static readonly int
        MainTex2D = ValueNames.IdOf("_MainTex"),
        PixelOutlineColor = ValueNames.IdOf("_PixelOutlineColor"),
        PixelOutlineWidth = ValueNames.IdOf("_PixelOutlineWidth"),
        OuterOutlineColorColor = ValueNames.IdOf("_OuterOutlineColor"),
        OuterOutlineWidthFloat = ValueNames.IdOf("_OuterOutlineWidth"),
        OuterOutlineFadeRange = ValueNames.IdOf("_OuterOutlineFade"),
        InnerOutlineFadeRange = ValueNames.IdOf("_InnerOutlineFade"),
        MetalFadeRange = ValueNames.IdOf("_MetalFade"),
        SineGlowFade = ValueNames.IdOf("_SineGlowFade"),
        PingPongGlowFade = ValueNames.IdOf("_PingPongGlowFade"),
        PingPongGlowTo = ValueNames.IdOf("_PingPongGlowTo"),
        HueRange = ValueNames.IdOf("_Hue"),
        SaturationFloat = ValueNames.IdOf("_Saturation"),
        RainbowBrightnessFloat = ValueNames.IdOf("_RainbowBrightness"),
        FullDistortionFadeRange = ValueNames.IdOf("_FullDistortionFade");

    /// <summary>All names that a material may have, whether or not an effect reads them.</summary>
    public static readonly string[] ShaderKeys = """
        _Alpha _SineGlowFade _Brightness _GlitchFade _FullGlowDissolveFade _UVScaleScale _FullAlphaDissolveFade _AddColorColor
        _SineGlowColor _Alphadither _InnerOutlineColor _HologramFade _MainTex _Color _StencilComp _Stencil _StencilOp
        _StencilWriteMask _StencilReadMask _ColorMask _UseUIAlphaClip _IsText _ShaderSpace _PixelsPerUnit _ScreenWidthUnits
        _RectWidth _RectHeight _TimeSettings _TimeScale _TimeFrequency _TimeRange _TimeFPS _TimeValue _UberFading _FullFade
        _UberPosition _UberNoiseFactor _UberNoiseScale _UberWidth _UberMask _UberNoiseTexture _EnableStrongTint
        _StrongTintFade _StrongTintTint _StrongTintContrast _EnableAddColor _AddColorFade _AddColorColor _AddColorContrast
        _EnableAlphaTint _AlphaTintFade _AlphaTintColor _AlphaTintPower _AlphaTintMinAlpha _EnableBrightness _Brightness
        _EnableContrast _Contrast _EnableSaturation _Saturation _EnableHue _Hue _EnableRecolor _RecolorFade _RecolorTintAreas
        _RecolorRedTint _RecolorYellowTint _RecolorGreenTint _RecolorCyanTint _RecolorBlueTint _RecolorPurpleTint
        _EnableInnerOutline _InnerOutlineFade _InnerOutlineColor _InnerOutlineWidth _InnerOutlineDistortionToggle
        _InnerOutlineDistortionIntensity _InnerOutlineNoiseScale _InnerOutlineNoiseSpeed _EnableOuterOutline _OuterOutlineFade
        _OuterOutlineColor _OuterOutlineWidth _OuterOutlineDistortionToggle _OuterOutlineDistortionIntensity
        _OuterOutlineNoiseScale _OuterOutlineNoiseSpeed _AddHueFade _AddHueShaderMask _AddHueBrightness _AddHueContrast
        _AddHueSaturation _AddHueSpeed _ShiftHueFade _ShiftHueShaderMask _ShiftHueSpeed _InkSpreadFade _InkSpreadColor
        _InkSpreadContrast _InkSpreadPosition _InkSpreadDistance _InkSpreadWidth _InkSpreadNoiseScale _InkSpreadNoiseFactor
        _BlackTintFade _BlackTintColor _BlackTintPower _SineGlowFade _SineGlowShaderMask _SineGlowColor _SineGlowContrast
        _SineGlowFrequency _SineGlowMin _SineGlowMax _EnableSplitToning _SplitToningFade _SplitToningHighlightsColor
        _SplitToningShadowsColor _SplitToningContrast _SplitToningBalance _SplitToningShift _EnableColorReplace
        _ColorReplaceFade _ColorReplaceTargetColor _ColorReplaceBias _ColorReplaceColor _ColorReplaceContrast
        _ColorReplaceHueTolerance _ColorReplaceSaturationTolerance _ColorReplaceBrightnessTolerance _EnableHologram
        _HologramFade _HologramTint _HologramContrast _HologramLineFrequency _HologramLineGap _HologramLineSpeed
        _HologramMinAlpha _HologramDistortionOffset _HologramDistortionSpeed _HologramDistortionDensity
        _HologramDistortionScale _EnableGlitch _GlitchFade _GlitchMaskMin _GlitchMaskScale _GlitchMaskSpeed _GlitchHueSpeed
        _GlitchBrightness _GlitchNoiseScale _GlitchNoiseSpeed _GlitchDistortion _GlitchDistortionScale _GlitchDistortionSpeed
        _EnableFrozen _FrozenFade _FrozenTint _FrozenContrast _FrozenSnowColor _FrozenSnowContrast _FrozenSnowDensity
        _FrozenSnowScale _FrozenHighlightColor _FrozenHighlightContrast _FrozenHighlightDensity _FrozenHighlightSpeed
        _FrozenHighlightScale _FrozenHighlightDistortion _FrozenHighlightDistortionSpeed _FrozenHighlightDistortionScale
        _EnableRainbow _RainbowFade _RainbowMask _RainbowBrightness _RainbowSaturation _RainbowContrast _RainbowSpeed
        _RainbowDensity _RainbowCenter _RainbowNoiseScale _RainbowNoiseFactor _EnableCamouflage _CamouflageFade
        _CamouflageShaderMask _CamouflageBaseColor _CamouflageContrast _CamouflageColorA _CamouflageDensityA
        _CamouflageSmoothnessA _CamouflageNoiseScaleA _CamouflageColorB _CamouflageDensityB _CamouflageSmoothnessB
        _CamouflageNoiseScaleB _CamouflageAnimated _CamouflageAnimationSpeed _CamouflageDistortionIntensity
        _CamouflageDistortionScale _EnableMetal _MetalFade _MetalShaderMask _MetalColor _MetalContrast _MetalHighlightColor
        _MetalHighlightDensity _MetalHighlightContrast _MetalNoiseScale _MetalNoiseSpeed _MetalNoiseDistortionScale
        _MetalNoiseDistortionSpeed _MetalNoiseDistortion _EnableShine _ShineFade _ShineShaderMask _ShineColor _ShineSaturation
        _ShineContrast _ShineSmoothness _ShineSpeed _ShineScale _ShineWidth _ShineRotation _EnableBurn _BurnFade _BurnPosition
        _BurnRadius _BurnEdgeColor _BurnWidth _BurnEdgeNoiseScale _BurnEdgeNoiseFactor _BurnInsideColor _BurnInsideContrast
        _BurnInsideNoiseColor _BurnInsideNoiseFactor _BurnInsideNoiseScale _BurnSwirlFactor _BurnSwirlNoiseScale _EnablePoison
        _PoisonFade _PoisonColor _PoisonDensity _PoisonRecolorFactor _PoisonShiftSpeed _PoisonNoiseBrightness
        _PoisonNoiseScale _PoisonNoiseSpeed _FullAlphaDissolveFade _FullAlphaDissolveWidth _FullAlphaDissolveNoiseScale
        _EnableFullGlowDissolve _FullGlowDissolveFade _FullGlowDissolveWidth _FullGlowDissolveEdgeColor
        _FullGlowDissolveNoiseScale _EnableSourceAlphaDissolve _SourceAlphaDissolveFade _SourceAlphaDissolvePosition
        _SourceAlphaDissolveWidth _SourceAlphaDissolveNoiseScale _SourceAlphaDissolveNoiseFactor _SourceAlphaDissolveInvert
        _EnableSourceGlowDissolve _SourceGlowDissolveFade _SourceGlowDissolvePosition _SourceGlowDissolveWidth
        _SourceGlowDissolveFade _SourceGlowDissolveEdgeColor _SourceGlowDissolveNoiseScale _SourceGlowDissolveNoiseFactor
        _SourceGlowDissolveInvert _EnableHalftone _HalftoneFade _HalftonePosition _HalftoneTiling _HalftoneFadeWidth
        _HalftoneInvert _EnableDirectionalAlphaFade _DirectionalAlphaFadeFade _DirectionalAlphaFadeRotation
        _DirectionalAlphaFadeWidth _DirectionalAlphaFadeNoiseScale _DirectionalAlphaFadeNoiseFactor
        _DirectionalAlphaFadeInvert _EnableDirectionalGlowFade _DirectionalGlowFadeFade _DirectionalGlowFadeRotation
        _DirectionalGlowFadeEdgeColor _DirectionalGlowFadeWidth _DirectionalGlowFadeNoiseScale _DirectionalGlowFadeNoiseFactor
        _DirectionalGlowFadeInvert _EnableDirectionalDistortion _DirectionalDistortionFade _DirectionalDistortionRotation
        _DirectionalDistortionWidth _DirectionalDistortionNoiseScale _DirectionalDistortionNoiseFactor
        _DirectionalDistortionDistortion _DirectionalDistortionRandomDirection _DirectionalDistortionDistortionScale
        _DirectionalDistortionInvert _EnableFullDistortion _FullDistortionFade _FullDistortionDistortion
        _FullDistortionNoiseScale _EnablePixelate _PixelateFade _PixelatePixelDensity _EnableSqueeze _SqueezeFade
        _SqueezeScale _SqueezePower _SqueezeCenter _EnableUVDistort _UVDistortFade _UVDistortShaderMask _UVDistortFrom
        _UVDistortTo _UVDistortSpeed _UVDistortNoiseScale _EnableUVScroll _UVScrollSpeed _EnableUVRotate _UVRotateSpeed
        _UVRotatePivot _EnableSineRotate _SineRotateFade _SineRotateAngle _SineRotateFrequency _SineRotatePivot _EnableUVScale
        _UVScaleScale _UVScalePivot _EnableSineMove _SineMoveFade _SineMoveOffset _SineMoveFrequency _EnableVibrate
        _VibrateFade _VibrateOffset _VibrateFrequency _VibrateRotation _EnableWind _WindRotation _WindMaxRotation
        _WindRotationWindFactor _WindSquishFactor _WindSquishWindFactor _WindIsParallax _WindXPosition _WindFlip
        _EnableSquish2 _SquishFade _SquishStretch _SquishSquish _SquishFlip _EnableCheckerboard _CheckerboardDarken
        _CheckerboardTiling _EnableFlame _FlameBrightness _FlameSmooth _FlameRadius _FlameSpeed _FlameNoiseFactor
        _FlameNoiseHeightFactor _FlameNoiseScale _EnableSmoke _SmokeAlpha _SmokeSmoothness _SmokeNoiseScale _SmokeNoiseFactor
        _SmokeDarkEdge _SmokeVertexSeed _EnableCustomFade _CustomFadeFadeMask _CustomFadeSmoothness _CustomFadeNoiseScale
        _CustomFadeNoiseFactor _CustomFadeAlpha _texcoord _PingPongGlowFrom _PingPongGlowTo _PingPongGlowFade
        _PixelOutlineFade _PixelOutlineColor _PixelOutlineWidth _PixelOutlineAlphaLimit
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
