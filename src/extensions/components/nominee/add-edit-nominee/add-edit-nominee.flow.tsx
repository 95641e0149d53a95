/*
 * Reuses the product's nominee flow with a different heading.
 */
import nominee from "@/components/nominee/add-edit-nominee/add-edit-nominee.flow";
import { nls as product } from "@/components/nominee/add-edit-nominee.texts";
import { flow } from "@/framework/elements/api/forms/flow";
import { nls } from "./texts";

export default flow({
  ...nominee.rules,
  // Stands after the spread, so it replaces any heading in the product's rules.
  heading: ({ iseditable }) => (iseditable ? nls.modify : product.headers.add),
});
