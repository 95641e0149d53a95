/*
 * Resizes the simulated window and checks that the device size follows on screen but stays put in
 * print. The size is shared by the whole module, so each test starts from the width that the one
 * before left.
 */
import { autorun } from "mobx";
import { afterAll, expect, it } from "vitest";
import { device, getDeviceSize, shellDevice } from "./device";

const { happyDOM } = window as unknown as { happyDOM: { setViewport(size: object): void; settings: { device: { mediaType: string } } } };
const widen = (width: number) => happyDOM.setViewport({ width });

const width = window.innerWidth;
afterAll(() => widen(width));

it("the device size follows the window's width", () => {
  const seen: string[] = [];
  const stop = autorun(() => seen.push([getDeviceSize(), device.small && "phone", device.large && "desktop"].filter(Boolean).join(" ")));
  for (const wide of [1600, 1000, 800, 400]) widen(wide);
  stop();
  // The first entry is the size before any change. At 16 px per em, the limits are 1408, 992 and
  // 768 px.
  expect(seen.slice(1)).toEqual(["xl desktop", "large desktop", "medium", "small phone"]);
  expect(shellDevice).toBe("");
});

it("the device size doesn't change while the page is printed", () => {
  widen(1600);
  happyDOM.settings.device.mediaType = "print";
  // On screen, 718 px would be "small", being below 768.
  widen(718);
  expect(getDeviceSize()).toBe("xl");
  widen(1600);
  happyDOM.settings.device.mediaType = "screen";
  expect(getDeviceSize()).toBe("xl");
});
