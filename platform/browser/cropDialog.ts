/**
 * Lets a reader cut a picture to a given size in a full-screen dialog. The state is the middle of
 * the cut-out, in the picture's own pixels, and the value of the zoom slider. Dragging and zooming
 * change these and draw the canvas again, and the canvas is at once the preview and the source of
 * the result. The round window is only styling: the result is the full rectangle, corners
 * included.
 */
const STYLE_ELEMENT_ID = 'zelo-crop-styles';
const MAX_ZOOM = 4;

const styles = `
.zelo-crop {
  box-sizing: border-box; width: 100%; height: 100%; max-width: none; max-height: none; margin: 0; padding: 0;
  border: 0; background: #121212; color: #fff;
  font-family: Roboto, 'Noto Sans TC', 'Noto Sans CJK TC', system-ui, sans-serif;
}
.zelo-crop > div { display: flex; flex-direction: column; align-items: center; height: 100%; }
.zelo-crop header, .zelo-crop footer {
  box-sizing: border-box; display: flex; align-items: center; justify-content: space-between;
  width: 100%; min-height: 56px; padding: 0 8px;
}
.zelo-crop-stage {
  position: relative; display: flex; flex: 1; align-items: center; justify-content: center;
  width: 100%; min-height: 0; overflow: hidden; touch-action: none; cursor: grab;
}
.zelo-crop canvas { width: min(100vw, 100vh - 160px); border-radius: 50%; outline: 1px solid #fffc; }
.zelo-crop input { width: min(70%, 320px); margin: auto; accent-color: #5294ff; }
.zelo-crop button {
  min-width: 64px; min-height: 48px; padding: 0 16px;
  border: 0; background: none; color: #fff; font: inherit; font-size: 16px; cursor: pointer;
}
.zelo-crop button:last-child { color: #5294ff; }
`;

function createDialog(): HTMLDialogElement {
  if (!document.getElementById(STYLE_ELEMENT_ID)) {
    const style = document.createElement('style');
    style.id = STYLE_ELEMENT_ID;
    style.textContent = styles;
    document.head.append(style);
  }
  const dialog = document.createElement('dialog');
  dialog.className = 'zelo-crop';
  dialog.setAttribute('aria-label', '裁剪相片');
  dialog.innerHTML = `<div>
    <header><button type="button">取消</button><span>移動及縮放</span><button type="button">完成</button></header>
    <div class="zelo-crop-stage"><canvas></canvas></div>
    <footer><input type="range" aria-label="縮放" min="1" max="${MAX_ZOOM}" step="0.01" value="1"></footer>
  </div>`;
  return dialog;
}

const clamp = (value: number, most: number) => Math.min(Math.max(value, 0), most);

/**
 * Lets the reader move and enlarge a picture behind a round window. Resolves to the cut-out as a data address,
 * or to nothing when it is cancelled; fails for a file that is no picture.
 */
export async function cropPicture(
  file: Blob,
  size: { width: number; height: number },
): Promise<string | undefined> {
  // Comes before the dialog is made, so a file that cannot be decoded rejects with nothing on
  // screen.
  const picture = await createImageBitmap(file);
  const dialog = createDialog();
  const canvas = dialog.querySelector('canvas')!;
  const stage = dialog.querySelector<HTMLElement>('.zelo-crop-stage')!;
  const zoom = dialog.querySelector('input')!;
  // Relies on the order of the buttons in the markup.
  const [cancel, finish] = dialog.querySelectorAll('button');
  Object.assign(canvas, size);
  const context = canvas.getContext('2d')!;

  // Of the picture's own pixels: how many fit the window without zoom, and the middle of the cut-out.
  const fit = Math.min(picture.width / size.width, picture.height / size.height);
  const middle = { x: picture.width / 2, y: picture.height / 2 };

  const draw = () => {
    // Picture pixels for each pixel of the cut-out. A picture of 400 by 300 and a size of 200 by
    // 200 give a fit of 1.5: zoom 1 shows 300 by 300 of it, zoom 2 shows 150 by 150.
    const scale = fit / zoom.valueAsNumber;
    const width = size.width * scale;
    const height = size.height * scale;
    // Keeps the cut-out within the picture; in that example x can go from 0 to 100 at zoom 1, and
    // y stays 0.
    const x = clamp(middle.x - width / 2, picture.width - width);
    const y = clamp(middle.y - height / 2, picture.height - height);
    // Stores the limited middle, so that a drag past the edge does not add up and the way back
    // moves at once.
    Object.assign(middle, { x: x + width / 2, y: y + height / 2 });
    // Transparent pictures get a white ground, since the cut-out has none.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, size.width, size.height);
    context.drawImage(picture, x, y, width, height, 0, 0, size.width, size.height);
  };

  zoom.addEventListener('input', draw);
  // With the capture a drag goes on outside the stage, and moves without a press are ignored
  // below.
  stage.addEventListener('pointerdown', ({ pointerId }) => stage.setPointerCapture(pointerId));
  stage.addEventListener('pointermove', ({ movementX, movementY, pointerId }) => {
    if (!stage.hasPointerCapture(pointerId)) return;
    // Turns screen pixels into picture pixels, since the canvas may be shown larger or smaller
    // than its size.
    const pixels = (fit / zoom.valueAsNumber) * (size.width / canvas.clientWidth);
    // Subtracted because the picture follows the finger: dragging it right shows more of its left.
    middle.x -= movementX * pixels;
    middle.y -= movementY * pixels;
    draw();
  });

  document.body.append(dialog);
  dialog.showModal();
  draw();
  return new Promise((resolve) => {
    // Every way out ends here, which also frees the decoded picture.
    const close = (result?: string) => {
      dialog.remove();
      picture.close();
      resolve(result);
    };
    cancel.addEventListener('click', () => close());
    // Escape raises this event, and counts as cancelling.
    dialog.addEventListener('cancel', () => close());
    finish.addEventListener('click', () => close(canvas.toDataURL('image/jpeg', 0.9)));
  });
}
