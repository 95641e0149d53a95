import { bundle } from "@/resources/bundle";

/** What several screens say of a structure. */
export const nls = bundle("view-structure-details", {
  labels: {
    createStructure: "Create Account Structure",
    header: "Structure Parameters",
    structureDescription: "Structure Description",
    structureType: "Structure Type",
    structureStatus: "Structure Status",
    startDate: "Start Date",
    endDate: "End Date",
    interestMethod: "Interest Method",
    structurePriority: "Structure Priority",
    reallocationMethod: "Reallocation Method",
    structureId: "Structure Id",
    download: "Download Structure Details",
    editStructure: "Edit Account Structure",
    resumeStructure: "Resume Structure",
    pausedStructure: "Pause Structure",
    executeStructure: "Execute Structure",
    centralAccountNumber: "Central Account",
    accountCheck: { true: "External", false: "Internal" },
  },
  structureStatus: { Resumed: "Active", Paused: "Paused", Expired: "Expired" },
  structureType: { Sweep: "Sweep", Pool: "Pool", Hybrid: "Hybrid" },
  interestMethod: { I: "Interest", A: "Advantage", O: "Optimization" },
  messages: {
    review: "You initiated a request for structure creation. Please review details before you confirm!",
    edit: "You initiated a request for editing a structure. Please review details before you confirm!",
    paused: "You initiated a request to pause a structure. Please review details before you confirm!",
    resumed: "You initiated a request to resume a structure. Please review details before you confirm!",
    execute: "You initiated a request to execute a structure. Please review details before you confirm!",
    initiated: "You have successfully initiated the transaction.",
    executeSuccesMessage: "Structure executed successfully",
    pauseSuccesMessage: "Structure paused successfully",
    resumeSuccesMessage: "Structure resumed successfully",
  },
});
