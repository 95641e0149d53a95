/*
 * Labels for getting in touch with the bank, nested under `contactUs.labels`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("contact-us", {
  contactUs: {
    labels: {
      title: "Get in Touch With Us",
      locate: "Locate ATM / Branch",
      expert: "Talk to an Expert",
    },
  },
});
