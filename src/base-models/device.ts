import { observable } from "mobx";

type DeviceSize = "xl" | "large" | "medium" | "small";

const agent = navigator.userAgent;
const system = /iPhone|iPad|Macintosh/.test(agent) ? "IOS" : "ANDROID"; // an iPad may call itself a Mac

/** The phone's system inside the phone shell, which adds its name to the user agent; empty in a browser. */
export const shellDevice = agent.includes("quma-mobile") ? system : "";

/** The widths at which the style sheets change, too. */
const widths = (["88em", "62em", "48em"] as const).map((width) => matchMedia(`(min-width: ${width})`));
const sizes: DeviceSize[] = ["xl", "large", "medium"];
const sizeNow = () => sizes[widths.findIndex((width) => width.matches)] ?? "small";

const size = observable.box(sizeNow());
/** Paper is narrow, too, but what was loaded and entered for the window belongs on it. */
const paper = matchMedia("print");
for (const width of widths) width.addEventListener("change", () => paper.matches || size.set(sizeNow()));

/** The window's size class. A view that reads it, or a value of `device`, follows the window. */
export const getDeviceSize = (): DeviceSize => size.get();

export const device = {
  get small() {
    return size.get() === "small";
  },
  get medium() {
    return size.get() === "medium";
  },
  get large() {
    return size.get() === "large" || size.get() === "xl";
  },
};
