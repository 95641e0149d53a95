/*
 * Passes the texts for adding a collateral to `bundle`: questions, short labels and a button. The
 * keys are what code refers to, so wordings can change while keys stay.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("add-collateral", {
  PleasespecifycollateralType: "Please specify collateral Type",
  Whatwouldyoudescribethiscollateralas: "What would you describe this collateral as?",
  Whatistheestimatedvalueofthiscollateral: "What is the estimated value of this collateral?",
  Whatisthepurposeofthiscollateral: "What is the purpose of this collateral?",
  Anyothercomments: "Any other comments",
  comments: "Comments",
  description: "Description",
  purpose: "Purpose",
  Enterestimatedcollateralvalue: "Enter estimated collateral value",
  Add: "Add",
});
