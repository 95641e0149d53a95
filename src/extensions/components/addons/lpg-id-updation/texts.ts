/*
 * Holds the wording of the LPG form and its review.
 */
import { bundle } from "@/resources/bundle";

/**
 * The 17 digits in idRule are also in the field's pattern and its maximum length, so all three
 * must change together.
 */
export const nls = bundle("lpg-id-updation", {
  header: "LPG ID Updation",
  lpgId: "Lpg Id",
  birthDate: "Date of Birth",
  name: "Name",
  account: "Account",
  confirm: "Confirm",
  line1: "Address Line 1",
  line2: "Address Line 2",
  line3: "Address Line 3",
  reviewHeader: "You Initiated a request LPG ID Updation. Please review details before you confirm!",
  updated: "You have successfully updated LPG id!",
  idRule: "An LPG id has 17 digits.",
});
