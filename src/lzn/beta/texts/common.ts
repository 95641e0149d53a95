import alpha from "@/lzn/alpha/texts/common";

export default {
  ...alpha,
  "application-documents": { documentIns4: "Supported file types are - .JPEG, .PNG, .doc." },
};
