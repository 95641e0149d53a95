/*
 * Supplies the wording of the public home page, with the bank's name taken from the bank resource.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The title is a template string, so the bank's name is put in once, when this module is first
 * evaluated. The other entries are fixed texts and don't depend on the bank resource.
 */
export const nls = bundle("public-home", {
  homePageTitle: `Welcome To ${bank.name}`,
  infoButton: { first: "Facilities@Internet Banking", second: "User Guidelines", third: "Quick Links", fourth: "FAQ" },
  linkETolv: "Click here for Guide to e-Tolvany customers.",
  linkFrauds: "Click here for Guide to Beware of Frauds document.",
  linksLoginpwd: "Click here for Guide to Create / Reset Login password",
  imp: "**VERY IMPORTANT**",
  marque1:
    "A special term deposit earns extra interest. Customers of the merged bank: give your branch's new codes to anyone who sends you money by NEFT or RTGS.",
  marque2: "Large payments by RTGS and NEFT need the Legal Entity Identifier of the companies that send and receive them.",
  marque3: "Cheques of the merged bank are no longer valid. Please ask your branch for a new cheque book.",
  marque4: "Protect your health and that of others: bank from home wherever you can.",
  pfmsLogin: "PFMS Login",
});
