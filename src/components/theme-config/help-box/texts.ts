import { bundle } from "@/resources/bundle";

export const nls = bundle("help-box", {
  data: {
    explanation1: "The images lie side by side in the zip file, without folders.",
    explanation2: "logo.svg or logo.png, as wide as it is high, stands before the bank's name in the header.",
    explanation3: "Whatever else is in the file is kept with the brand.",
  },
});
