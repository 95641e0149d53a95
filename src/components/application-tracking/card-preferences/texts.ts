/*
 * Holds the texts for the cards of the primary applicant and of the other holders. Those under
 * `messages` are used when a name or design is missing or invalid, while `successMessage` appears
 * after a save that included a picture.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-preferences", {
  customizeCard: "Customize your card to reflect your personality and interests",
  cardTypePrimary: "Primary Card",
  addOn: "Authorized User Card",
  selectAddOn: "Select a card holder to customize their card",
  saved: "Saved",
  deletePreferences: "Delete Preferences",
  deleteAddOnPref: "Click to delete preferences",
  addOnClickTitle: "Click to edit holder preferences",
  nameOnCard: "Name on Card",
  cardDesign: "Card Design",
  imageOnCard: "Image On Card",
  cardImage: "Card Image",
  cardImageTitle: "click to download Card Image",
  successMessage: "Successfully uploaded the file",
  messages: {
    cardDesign: "Please select a card design",
    nameOnCard: "Please enter a valid card name",
  },
});
