export default {
  "application-documents": { documentIns4: "Supported file types are - .JPEG, .PNG, .doc." },
};
