import alpha from "@/lzn/alpha/texts/common";

export default {
  ...alpha,
  address: { zipCode: "Zip Code (First 5 digits are required)" },
  "application-documents": { documentIns4: "Supported file types are - .JPEG, .PNG, .doc." },
};
