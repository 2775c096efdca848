namespace Orvane.Game.Engine.Media.Animations;

public static class OvAnimationExtension
{
    extension(OvAnimation animation)
    {
        public SpriteDesign? FirstFrame => animation.AnimationSprites is [var first, ..] ? first : null;

        /// <summary>The pictures stay in memory when the scene changes.</summary>
        public void PersistAllSprites()
        {
            foreach (SpriteDesign? frame in animation.AnimationSprites) frame?.Persist();
        }

        /// <summary>Makes an object of a menu ready to play it.</summary>
        public AnimationObject InitForCanvasTarget(SceneObject item)
        {
            item.Name = animation.Key;
            return AnimationManager.Instance.AddAnimationToObject(item, animation);
        }

        /// <summary>Makes an object of the world ready to play it.</summary>
        public AnimationObjectNew InitForWorldSpaceTarget(SceneObject item)
        {
            item.Name = animation.Key;
            return AnimationManager.Instance.AddAnimationToObjectNew(item, animation);
        }
    }
}
