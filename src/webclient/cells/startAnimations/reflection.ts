/** Draws a picture on a canvas once it has loaded, and its reflection below it, which fades out towards white. */
export function DrawImageWithReflection(
  currentContext: CanvasRenderingContext2D,
  itemPath: string,
  xPos: number,
  yPos: number,
): void {
  const image = new Image();
  image.addEventListener('load', () => {
    const { naturalWidth: width, naturalHeight: height } = image;
    const bottom = Number(yPos) + height;
    currentContext.drawImage(image, xPos, yPos);
    currentContext.save();
    currentContext.translate(0, 2 * bottom);
    currentContext.scale(1, -1);
    currentContext.drawImage(image, xPos, yPos);
    currentContext.restore();

    const fading = currentContext.createLinearGradient(0, bottom, 0, bottom + height * 0.75);
    fading.addColorStop(0, 'rgba(255, 255, 255, 0.85)');
    fading.addColorStop(1, 'white');
    currentContext.save();
    currentContext.fillStyle = fading;
    currentContext.fillRect(xPos, bottom, width, height);
    currentContext.restore();
  });
  image.src = itemPath;
}
