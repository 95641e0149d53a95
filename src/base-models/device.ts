import { observable } from "mobx";

type DeviceSize = "xl" | "large" | "medium" | "small";

const agent = navigator.userAgent;
const system = /iPhone|iPad|Macintosh/.test(agent) ? "IOS" : "ANDROID"; // an iPad may call itself a Mac

/** The phone's system if the app runs in the phone shell, which adds its name to the user agent. Empty in a browser. */
export const shellDevice = agent.includes("quma-mobile") ? system : "";

/** The same widths as in the style sheets. */
const widths = (["88em", "62em", "48em"] as const).map((width) => matchMedia(`(min-width: ${width})`));
const sizes: DeviceSize[] = ["xl", "large", "medium"];
const sizeNow = () => sizes[widths.findIndex((width) => width.matches)] ?? "small";

const size = observable.box(sizeNow());
/** Paper is narrow, but the printed page must contain what was loaded and entered at the window's size. */
const paper = matchMedia("print");
for (const width of widths) width.addEventListener("change", () => paper.matches || size.set(sizeNow()));

/** Returns the window's size. Views that read it, or a member of `device`, are updated when it changes. */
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
