/*
 * Holds the texts of two screens: the list where users choose a theme, and the small sample page
 * beside each name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("preview-brand", {
  heading: "Themes",
  informationHeaderText: "Select a theme to change the look of the application",
  revertToDefault: "Switch to Default Theme",
  isDefault: "You're already using the default theme.",
  apply: "Apply",
  applied: "Current Theme",
  none: "No themes are available right now.",
  pageTitle: "Page Title",
  menu: "Menu",
  button: "Button",
  bodyText: "Body and information text",
});
