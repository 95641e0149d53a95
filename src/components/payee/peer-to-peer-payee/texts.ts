import { bundle } from "@/resources/bundle";

export const nls = bundle("peer-to-peer-payee", {
  addHeader: "Peer To Peer Beneficiary",
  editHeader: "Edit Peer to Peer Beneficiary",
  create: "You initiated a request to add Peer to Peer Beneficiary. Please review details before you confirm!",
  edit: "You initiated a request to edit Peer to Peer Beneficiary. Please review details before you confirm!",
  photo: "Beneficiary Photo",
  payeeName: "Beneficiary Name",
  emailMobile: "Email / Mobile",
  nickName: "Nickname",
  invalid: "Please enter a valid email address or mobile number.",
  type: "Peer To Peer",
  success: "{payee} {type} a/c added to your Beneficiary list!",
});
