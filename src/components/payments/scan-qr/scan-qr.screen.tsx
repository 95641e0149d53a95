/*
 * Scans a QR code from the live camera or from a picture, and hands its text to the opener's
 * model. The camera starts when the scanner appears, and stops at the first code or when the
 * scanner is removed. Pictures can be chosen whether or not there is a camera.
 */
import decodeQR from "qr/decode.js";
import { frameLoop, QRCanvas, rearCamera } from "qr/dom.js";
import { useEffect, useRef, useState } from "react";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { type ComponentParams, screen } from "@/framework/screen";
import styles from "./scan-qr.module.css";
import { nls } from "./texts";

interface Opener {
  /** Receives the content of the code. */
  onCode(text: string): void;
}

/** Reads a QR code with the camera or from a picture. */
export default screen(
  ({ rootModel }: ComponentParams<object, Opener>) => ({ onCode: (text: string) => rootModel.onCode(text) }),
  (vm) => <Scanner onCode={vm.onCode} />,
);

function Scanner({ onCode }: Opener) {
  const video = useRef<HTMLVideoElement>(null);
  // The effect below runs only once and would keep the first onCode. The ref is updated at each
  // render, so that a code goes to the current one.
  const receive = useRef(onCode);
  const [hasCamera, setHasCamera] = useState<boolean>(); // unknown at first
  const [unread, setUnread] = useState("");
  receive.current = onCode;

  useEffect(() => {
    let end = () => {};
    // Needed besides end, as the scanner may be removed while the camera is still starting, when
    // end does nothing yet.
    let ended = false;
    const start = async () => {
      const camera = await rearCamera(video.current!);
      // The camera was granted too late, so it's switched off at once, or it would stay on with
      // nobody using it.
      if (ended) return camera.stop();
      setHasCamera(true);
      const canvas = new QRCanvas();
      const cancel = frameLoop(async () => {
        const text = await camera.readFrame(canvas);
        // A frame without a code gives no text, and one that was still being read at the end is
        // dropped.
        if (typeof text !== "string" || ended) return;
        // Stops first, so that the same code isn't reported again by a later frame.
        end();
        receive.current(text);
      });
      end = () => {
        ended = true;
        cancel();
        camera.stop();
      };
    };
    start().catch(() => setHasCamera(false)); // there is none, or the user hasn't allowed access to it
    return () => {
      ended = true;
      end();
    };
  }, []);

  const read = async ([file]: File[]) => {
    setUnread("");
    // With no file chosen, only the old message is cleared.
    if (!file) return;
    try {
      onCode(decodeQR(await pixelsOf(file)));
    } catch {
      setUnread(nls.unread);
    }
  };
  return (
    <>
      <p>{hasCamera === false ? nls.noCamera : nls.point}</p>
      {hasCamera !== false && <video ref={video} className={styles.camera} muted playsInline />}
      {hasCamera === undefined && <LoadingMark />}
      <FileInput label={nls.picture} types={["png", "jpg", "jpeg", "gif", "webp"]} value={[]} onChange={read} help={unread} />
    </>
  );
}

/** The longest side of a picture, in pixels. Larger ones are scaled down first, as their codes remain readable. */
const longestSide = 1600;

async function pixelsOf(file: File): Promise<ImageData> {
  const picture = await createImageBitmap(file);
  // A picture of 4000 by 3000 gets the scale 0.4 and becomes 1600 by 1200. One of 800 by 600 would
  // get 2, but the limit of 1 keeps it from being enlarged.
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height));
  const [width, height] = [Math.round(picture.width * scale), Math.round(picture.height * scale)];
  const context = new OffscreenCanvas(width, height).getContext("2d")!;
  context.drawImage(picture, 0, 0, width, height);
  return context.getImageData(0, 0, width, height);
}
