import { bundle } from "@/resources/bundle";

export const nls = bundle("help-maintenance", {
  "biller-search": [
    "Search by category, location or name; a part of the name will do. Choose a biller to see it whole, to change or to delete it.",
    "Customers see a new biller as soon as its request is approved. An inactive one is no longer offered, but stays among the billers that customers added.",
  ].join("\n"),
  "biller-create": [
    "The kind of a biller can't be changed later. One that presents bills needs a sample of them, on which customers find their numbers.",
    "Each label becomes a field for the customer, in this order. Allow part payment or excess payment, not both, to hold customers to the amount of a bill.",
  ].join("\n"),
  "biller-manage-category": [
    "Drag a category to its place, or use the arrows, then update the priority.",
    "A category that has billers can't be deleted: move them to another one first.",
  ].join("\n"),
  "biller-category-landing": [
    "Open a category's details to see who is in it. Map Biller moves a biller here from the category that it was in.",
  ].join("\n"),
  "biller-category-add": "Add as many categories as you like, each with its icon. They come last until you move them.",
  mailers: [
    "A mailer reaches everybody whom it addresses on its day, as a notification and, with a banner text, above every page.",
    "After its expiry date nobody sees it any more.",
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
