import { bundle } from "@/resources/bundle";

export const nls = bundle("spend-category-landing", {
  header: "Spend Category Maintenance",
  name: "Category Name",
  enterName: "Enter Category",
  code: "Category Code",
  enterCode: "Enter Code",
  list: "Spend Category List",
  columns: { code: "Code", name: "Name" },
  category: "Spend Category",
  subs: "Sub Category Details",
  subCode: "Sub Category Code",
  subName: "Sub Category Name",
});
