namespace Orvane.Game.Engine.Menus.Dropdowns;

/// <summary>Which items are shown. The names are the keys of what the player reads.</summary>
public enum ItemFilter { ALL, EQP, HEA, BOD, LEG, WEP, ACC, PET, RES, MAT, IMU, ITM, PRZ, MOD, COS, AI, BP, TIM }
