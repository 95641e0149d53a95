/*
 * Holds the texts of the payment purpose screens. Names in braces are filled by format, so they
 * must match the keys passed there: reviewTask in the add flow, task in the inquire screen. The
 * tests look for several of these texts word for word.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("task-purpose", {
  header: { purposeTaskLanding: "Payment Purpose Mapping", purposeTaskHeader: "Purposes" },
  taskPurpose: {
    review: "Mapping - {reviewTask}",
    reviewHeaderMsg: "You Initiated a request for payment purpose mapping. Please review details before you confirm!",
    createMapping: "Map Purposes",
    paymentType: "Payment Type",
    purposeCode: "Purpose Description",
    updatepurposemsg: "Are you sure you want to update payment purpose mapping for {task}?",
    taskpurposeupdatesuccessmsg: "Successfully updated task purpose mapping for {task}",
    createMappingSuccessMessage: "Payment Purpose Mapping created successfully.",
    mapPurpose: "Please select at least one purpose",
  },
  common: { edit: "Edit", save: "Save", noRecords: "No Records Found" },
});
