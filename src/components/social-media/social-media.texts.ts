import { bundle } from "@/resources/bundle";

export const nls = bundle("social-media", {
  facebook: { title: "Facebook", login: "Click Here to Login to Facebook" },
  linkedin: { title: "LinkedIn", login: "Click Here to Login to LinkedIn" },
  notAvailable: "{network} isn't available here.",
});
