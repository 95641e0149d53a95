/*
 * Holds the texts for creating and editing a VPA. One of them is more than a text: vpaHandler is
 * appended to the name to form the id that is sent, so changing it changes the addresses created.
 * The keys true and false stand for the result of the availability check.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-vpa", {
  createVpa: {
    header: "Create VPA",
    editHeader: "Edit VPA",
    accountNo: "Account Number",
    enterVpa: "Enter VPA",
    vpaPlaceholder: "Enter Alphanumeric Value",
    vpaHandler: "@HollinBank",
    vpa: "VPA",
    reviewHeaderMsg: "You initiated a request for Create VPA. Please review details before you confirm!",
    reviewEditHeaderMsg: "You initiated a request for Edit VPA. Please review details before you confirm!",
    createVpaSuccess: "VPA Created Successfully",
    editVpaSuccess: "VPA Modified Successfully",
    checkVpaAvailability: { status: { true: "Available", false: "Unavailable" } },
    checkAvailability: "Check Availability",
  },
});
