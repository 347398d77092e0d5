console.log('sample server: to come');
