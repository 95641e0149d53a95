import product from "@/components/user-management/users-create/users-create.flow";
import { flow } from "@/framework/elements/api/forms/flow";

/** The bank keeps the user IDs of its staff apart, and wants theirs entered and looked for anew after each look at the review. */
export default flow({
  ...product.rules,
  start: (params) => ({ ...product.rules.start(params), staffPrefix: "ADMIN_" }),
  opened(form) {
    if (form.userType === "administrator") form.username = "";
    return product.rules.opened!(form);
  },
});
