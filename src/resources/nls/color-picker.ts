/*
 * Labels a color picker with its code, its boxes and its shade, hue and opacity. {color} tells the
 * boxes apart in their alternative text.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("color-picker", {
  colorCode: "Color Code",
  colorBoxAlt: "Click here to select color {color}",
  colorBoxTitle: "Click here to select this color",
  shade: "Shade",
  hue: "Hue",
  opacity: "Opacity",
});
