// What the renderer of formatted text takes by name from ramda, whose own index would run all its 260 files.
exports.omit = require('ramda/src/omit');
exports.pick = require('ramda/src/pick');
