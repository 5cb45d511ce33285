@echo off
rem Builds the game and opens its window. play --help names the options.
where dotnet >nul 2>nul || (echo The .NET 10 SDK is missing: https://dot.net& exit /b 1)
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
dotnet build "%~dp0src\Desktop" -c Release -v q -clp:ErrorsOnly || exit /b 1
dotnet "%~dp0src\Desktop\bin\Release\net10.0\Dravik.dll" %*
