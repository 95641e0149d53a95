/*
 * Holds the help pages of the maintenance screens, with one text for each topic. A text is a
 * single string in which line breaks separate the paragraphs: some entries join an array, others
 * contain the break themselves, and short ones have none. `HelpText` looks up a text by its topic
 * and splits it into paragraphs again. Its `topic` is typed by the keys used here, so a page that
 * names a missing topic doesn't compile.
 */
import { bundle } from "@/resources/bundle";

/**
 * The lines of one topic have to differ, as each paragraph has its text as its React key. Arrays
 * must be joined, because `HelpText` calls `split` on the entry and expects a string. For example,
 * `segments` has no break and gives one paragraph, while `view-network-preference` has one break
 * and gives two.
 */
export const nls = bundle("help-maintenance", {
  "biller-search": [
    "Search by category, location or part of the name. Choose a biller to view, edit or delete it.",
    "Customers see a new biller as soon as its request is approved. An inactive one is no longer offered, but customers who have added it keep it.",
  ].join("\n"),
  "biller-create": [
    "A biller's type can't be changed later. Billers that present bills need a sample bill, which shows customers where to find their numbers.",
    "Each label becomes a field for the customer, in this order. If you allow only part payment, customers can't pay more than the bill; if you allow only excess payment, they can't pay less.",
  ].join("\n"),
  "biller-manage-category": [
    "Drag a category to its place, or use the arrows, then update the priority.",
    "A category that has billers can't be deleted: move them to another one first.",
  ].join("\n"),
  "biller-category-landing": [
    "Open a category's details to see its billers. Map Biller moves a biller here from its current category.",
  ].join("\n"),
  "biller-category-add": "Add as many categories as you like, each with its icon. They come last until you move them.",
  mailers: [
    "On its date, a mailer goes to all its recipients as a notification and, if it has a banner text, appears above every page.",
    "It disappears after its expiry date.",
  ].join("\n"),
  "alerts-maintenance": "Mandatory alerts go to everyone concerned, the others only to those who subscribe.",
  "alerts-maintenance-create":
    "Start the code with the alert's module (PI, CH, TD, LN or PC) and an underscore. Write a data attribute's name in braces where its value should appear.",
  "alerts-maintenance-edit": "Changes apply from the next alert. Write a data attribute's name in braces where its value should appear.",
  "alerts-maintenance-view": "Each recipient gets this text. Names in braces are replaced by the values of those data attributes.",
  "view-network-preference":
    "A transfer to another bank can use several networks. Rules exclude those that can't be used: they are closed, don't accept the amount, or don't include the beneficiary's bank.\nOf the remaining networks, the one with the lowest number here is suggested to the customer, who may choose another.",
  segments:
    "Users in a segment can have its application roles, and its limit packages apply to them. A disabled segment accepts no new users.",
  "brand-list": "An applied brand is used by the whole application, a mapped one by those it is mapped to.",
  "brand-mapping":
    "The most specific mapping applies: a user's comes before those of the party, segment, user type and entity.\nCustomers' own choices override every mapping.",
  "brand-mapping-create": "This replaces any brand they already have. Users will see it at their next login.",
});
