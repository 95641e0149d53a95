/*
 * Holds the texts of the list of VPAs, including the question before a deletion.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-vpa", {
  manageVpa: {
    header: "Manage VPA",
    vpa: "VPA",
    accountNo: "Account Number",
    createNewVpa: "Create new VPA",
    deleteVpa: "Delete VPA",
    deleteVpaMsg: "Are you sure you want to delete the VPA?",
  },
});
