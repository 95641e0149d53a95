import { bundle } from "@/resources/bundle";

/** The texts on the pictures. */
export const nls = bundle("advertisements", {
  label: "From your bank",
  promo1: "Your bank in your pocket. Get the app and pay with a scan.",
  promo2: "Keep codes to yourself. We never ask for them.",
  promo3: "Going abroad? Switch your card on before you fly.",
});
