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
  "biller-category-add": "Add as many categories as you like, each with its icon. They stand last in the order until you move them.",
  mailers: [
    "A mailer reaches everybody whom it addresses on its day, as a notification and, with a banner text, above every page.",
    "After its expiry date nobody sees it any more.",
  ].join("\n"),
  "alerts-maintenance": "Mandatory alerts reach everybody concerned. The others reach who has subscribed to them.",
  "alerts-maintenance-create":
    "Begin the code with the module that the alert belongs to: PI, CH, TD, LN or PC, then an underscore. Write a data attribute's name between braces where its value is to stand.",
  "alerts-maintenance-edit":
    "New words hold from the next alert on. Write a data attribute's name between braces where its value is to stand.",
  "alerts-maintenance-view": "Each recipient gets these words. In place of a name between braces stands the value of that data attribute.",
  "view-network-preference":
    "A transfer to another bank can travel by several networks. Rules leave out those that can't be taken for it: they are closed, don't take the amount, or the beneficiary's bank isn't part of them.\nAmong the networks that remain, the one with the lowest number here is suggested to the customer, who may choose another.",
  segments:
    "Users of a segment can hold its application roles, and its limit packages hold for them. A segment that is disabled takes no more users.",
  "brand-list": "An applied brand is worn by the whole application, a mapped one by those that it is mapped to.",
  "brand-mapping":
    "The narrowest mapping counts: that of a user goes before those of the party, the segment, the user type and the entity.\nWhat customers have chosen for themselves goes before every mapping.",
  "brand-mapping-create": "Those who have a brand already get the new one in its place. Users see it at their next login.",
});
