/*
 * Holds the wording of the step in which applicants list their assets. The texts with `{limit}`,
 * `{min}` and `{max}` have values put in for those names, so the names must survive any rewording.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen passes `ownershipMinError` as its `above` text and `ownershipMaxError` as its `below`
 * text: the first names the lower bound, the second the upper one.
 */
export const nls = bundle("assets-info", {
  submitAssets: "Click here to Submit Assets Information",
  primaryAsset: "Primary Asset",
  additionalAsset: "Additional Asset",
  addAsset: "Add an Asset",
  addAnotherAsset: "Add another Asset",
  allAssets: "Assets",
  assetType: "Type of Asset",
  assetValue: "Value",
  ownership: "Share of Asset (%)",
  coAppFillDetails: "Let the co-applicant fill his details",
  hints: { add: "Click For Adding Asset Information", edit: "Click For Editing Assets Information" },
  noAssets: "No Assets added",
  limitExceeded: "You can only add up to {limit} asset records.",
  assetInfoDisclaimer1: "Identify your share of all the assets you hold.",
  messages: {
    assetType: "Please select a valid asset type",
    ownership: "Please provide a valid share of asset %",
    ownershipMinError: "Please enter a percentage greater than {min}",
    ownershipMaxError: "Please enter a percentage less than {max}",
  },
});
