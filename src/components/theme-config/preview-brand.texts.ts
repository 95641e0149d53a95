import { bundle } from "@/resources/bundle";

export const nls = bundle("preview-brand", {
  heading: "Themes",
  informationHeaderText: "Select a theme to change the look of the application",
  revertToDefault: "Switch to Default Theme",
  isDefault: "Your app wears the default theme already.",
  apply: "Apply",
  applied: "Current Theme",
  none: "The bank offers no themes at present.",
  pageTitle: "Page Title",
  menu: "Menu",
  button: "Button",
  bodyText: "Body and information text",
});
